const P = require("paint");

/** Buttoned velvet in a golden frame; its lower part is flat, for the table. */
function tray(w, h) {
    P.box(0, 0, w, h, 24, P.down(0, h, P.GOLD));
    const cloth = () => P.box(5, 5, w - 10, h - 10, 19, P.down(0, 260, ["#8E1B4A", "#5E0E32"]));
    cloth();
    P.inside(() => {
        const step = 76;
        for (let row = 0; row * step * 0.5 < 300; row++)
            for (let cx = (row % 2) * step * 0.5 - step; cx < w + step; cx += step) {
                const cy = row * step * 0.5;
                P.glow(cx + step / 2, cy - 4, step * 0.42, step * 0.3, "#D8467E", 0.34);
                P.line([[cx, cy], [cx + step / 2, cy + step / 2]], P.alpha("#2A0418", 0.34), 2.4);
                P.line([[cx, cy], [cx - step / 2, cy + step / 2]], P.alpha("#2A0418", 0.34), 2.4);
                P.disc(cx, cy + 1, 4.4, "#3A0620");
                P.disc(cx, cy, 3.2, "#B8386A");
            }
        P.rect(0, 0, w, 238, P.down(0, 238, [P.alpha("#2A0418", 0.1), P.alpha("#2A0418", 0.5)]));
        P.rect(0, 238, w, h, P.down(238, h, ["#4A0A2C", "#2E0420"]));
        P.rect(0, 238, w, 2, P.alpha("#FF9CC0", 0.16));
    }, cloth);
}
exports["loyalty/tray"] = P.picture(860, 512, (x, w, h) => tray(w, h), { density: 1.5 });
exports["loyalty/tray wide"] = P.picture(1260, 512, (x, w, h) => tray(w, h), { density: 1.5 });

for (const [name, colors] of [["cap", P.GOLD], ["cap later", ["#A99CC8", "#7A6A9E", "#4A3A6E"]]])
    exports[`loyalty/${name}`] = P.picture(86, 16, (x, w, h) => {
        P.box(0, 2, w, h - 2, 6, colors[2]);
        P.box(0, 0, w, h - 4, 6, P.down(0, h - 4, colors));
    });
