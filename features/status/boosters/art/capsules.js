// The glass capsules, and the pictures of boosters as rewards.
const P = require("paint");
const table = require("./dravo.json");

const STEEL = ["#2A3C98", "#D0E4FF", "#7F9CE8", "#4A62C4", "#22307C"];
const BRASS = ["#9A4C04", "#FFF6C9", "#FFC43A", "#E08A12", "#8A4304"];
const FILLINGS = { active: ["#2A50D8", "#20A8F0", "#8FF8FF"], open: ["#1A2C90", "#1E62CC", "#30B0E8"], none: ["#16226C", "#1C348C"] };

function capsule(state) {
    const on = state === "active", R = P.dice(5), metal = on ? BRASS : STEEL;
    const turned = P.across(4, 144, metal, [0, 0.22, 0.45, 0.75, 1]);
    const glass = (style, width) => P.box(10, 12, 128, 156, 34, style, width);
    glass(P.down(12, 150, FILLINGS[state]));
    glass();
    P.inside(() => {
        if (on) {
            P.rays(74, 76, 110, 10, "#FFFFFF", 0.5);
            P.bolt(22, 140, 30, 30, 3, "#9BF4FF", 1.3);
            P.bolt(126, 140, 118, 30, 7, "#9BF4FF", 1.3);
        }
        if (state !== "none") {
            P.glow(74, 76, 64, 64, "#D8FCFF", 0.55);
            for (let i = 0; i < 9; i++) P.disc(22 + R() * 104, 70 + R() * 70, 1 + R() * 2.5, "#66C8F8FF");
        }
        P.rect(10, 12, 128, 156, P.across(10, 138, ["#66C8F0FF", "#00C8F0FF", "#00C8F0FF", "#55C8F0FF"], [0, 0.14, 0.86, 1]));
    });
    glass(on ? P.down(12, 168, P.GOLD) : "#AA9BDCFF", on ? 4 : 2);
    P.line(P.smooth([[33, 30], [23, 44], [21, 70], [21, 92]]), "#99FFFFFF", 5);
    P.disc(21, 104, 2.6, "#99FFFFFF");
    P.box(60, 0, 28, 10, 4, P.across(60, 88, metal));
    P.box(28, 6, 92, 16, 8, turned);
    P.rect(34, 19, 80, 2, "#44100838");
    P.box(4, 142, 140, 38, 12, metal[4]);
    P.box(4, 138, 140, 38, 12, turned);
    P.box(14, 144, 120, 26, 13, "#0B0630");
    if (state === "none") {
        P.x.globalCompositeOperation = "source-atop";
        P.rect(0, 0, 148, 180, "#50141C64");
        P.x.globalCompositeOperation = "source-over";
    }
}

function times(multiplier, cx, cy, size) {
    P.text(`x${multiplier}`, cx, cy, size, P.gold(cy - size / 2, cy + size / 2), { edge: "#1A0C58", edgeWidth: size * 0.13 });
}

function filled(cx, cy, scale, state, code) {
    P.at(cx - 74 * scale, cy - 90 * scale, scale, 0, () => {
        capsule(state);
        P.kit(code, 74, 68, 84);
        times(2, 100, 114, 46);
    });
}

const ADDRESSES = { active: "boosterinventoryv2/images/v3/item-bg-active", open: "boosterinventoryv2/images/v3/item-bg", none: "boosters/empty capsule" };
for (const state in ADDRESSES) exports[ADDRESSES[state]] = P.picture(148, 180, () => capsule(state), { density: 3 });

exports["boosters/charge"] = P.picture(120, 120, () => P.box(0, 0, 120, 120, 24, P.down(0, 120, ["#FFFFFF", "#C8FCFF", "#8FF8FF"])));
exports["boosters/sparks"] = P.picture(148, 150, () =>
    P.sparkles([[30, 44, 7], [116, 34, 9], [74, 20, 6], [22, 104, 6], [128, 84, 6], [52, 122, 5], [96, 62, 4]]));
exports["boosters/arrow"] = P.picture(36, 28, () => P.poly([0, 9, 18, 9, 18, 0, 36, 14, 18, 28, 18, 19, 0, 19], P.down(0, 28, ["#FF9CC0", "#EF3270"])));

exports["boosters/help activate"] = P.picture(240, 176, () => {
    filled(110, 88, 0.95, "active", "26a1");
    P.kit("1f446", 176, 128, 88, { turn: -30, shadow: 4 });
});
exports["boosters/help play"] = P.picture(240, 176, () => {
    P.kit("1f3b0", 104, 90, 160, { shadow: 4 });
    P.kit("26a1", 196, 56, 76, { shadow: 3 });
    times(2, 192, 128, 62);
});
exports["boosters/help more"] = P.picture(240, 176, () => {
    filled(120, 84, 0.88, "open", "1f437");
    P.kit("1f0cf", 198, 126, 76, { turn: 14, shadow: 3 });
    P.heap(52, 166, 46, 46, 18, 3);
});

const kinds = { ...table, "rewards/xp-booster": "26a1" };
const factors = { "rewards/xp-booster": [2, 3, 4, 5, 6, 8, 10], "rewards/personal-jackpot-booster": [2, 3, 5, 10] };
for (const address of Object.keys(kinds).filter(key => key.startsWith("rewards/"))) {
    for (const multiplier of factors[address] ?? [2, 3, 5]) {
        exports[`${address}_x${multiplier}`] = P.picture(128, 128, () => {
            P.kit(kinds[address], 58, 58, 112);
            times(multiplier, multiplier < 10 ? 92 : 80, 100, 52);
        });
    }
}
