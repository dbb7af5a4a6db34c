// The stairs up the mountain, in the coordinates of the backdrop. Slot 0 is the lowest of ten.
const P = require("paint");

const MID = 500;
const STONES = {
    ahead: ["#E0D8FF", "#B8A8F0", "#5C46B0", "#38268A"],
    past: ["#FFF0E0", "#FFCCA8", "#B0605C", "#74385C"],
    now: ["#FFFBE0", "#FFE27A", "#FFB726", "#D9780A"],
};
const yOf = slot => 664 - slot * 56 + slot * slot * 0.62;
const halfOf = slot => 132 - slot * 8;

function step(slot, kind) {
    const [edge, top, high, low] = STONES[kind];
    const y = yOf(slot), w = halfOf(slot), h = yOf(slot - 1) - y;
    P.box(MID - w, y - 4, 2 * w, slot ? h - 12 : 70, 5, P.down(y, y + h - 18, [high, low]));
    for (const u of slot % 2 ? [-0.62, 0.62] : [-0.42, 0.42])
        P.line([[MID + u * w, y + 2], [MID + u * w, y + h - 20]], "#33200C50", 2);
    P.poly([MID - w + 10, y - 20, MID + w - 10, y - 20, MID + w + 2, y - 3, MID - w - 2, y - 3], P.down(y - 20, y, [top, edge]));
    P.box(MID - w - 3, y - 5, 2 * w + 6, 7, 3.5, edge);
    if (kind === "past")
        P.mirrored(MID, () => {
            const cx = MID - w + 24;
            P.fire(cx, y - 14, 27);
            P.outline([[cx - 13, y - 16], [cx + 13, y - 16], [cx + 10, y - 5, cx, y - 5], [cx - 10, y - 5, cx - 13, y - 16]], "#6A3448");
        });
}

for (const slot of P.range(10))
    for (const kind in STONES) {
        const half = halfOf(slot) + 14;
        exports[`chipolymp/step ${slot} ${kind}`] = P.picture(2 * half, 124, () => step(slot, kind), { left: MID - half, top: yOf(slot) - 52 });
    }

exports["chipolymp/step mark"] = P.picture(200, 200, () => {
    P.glow(100, 110, 100, 90, "#FFD25A", 0.8);
    P.at(100, 138, 0.68, 0, () => P.at(-MID, -yOf(0), 1, 0, () => step(0, "now")));
    P.fire(100, 116, 76);
});
