// The morning on which a player arrives, and what the pages show.
const P = require("paint");

exports["welcomelayer/sunrise"] = P.backdrop(() => {
    P.rect(0, 0, 1280, 720, P.down(0, 560, ["#4A2499", "#A845B4", "#F5738F", "#FFA868", "#FFE6A0"], [0, 0.22, 0.48, 0.74, 1]));
    P.stars(50, 3, 140);
    P.glow(640, 520, 760, 420, "#FFD98A", 0.95);
    P.disc(640, 540, 170, P.down(370, 560, ["#FFFBE0", "#FFD96A"]));
    P.cloudBank(190, 240, 250, ["#FFE6D0", "#E883AE"], 2);
    P.cloudBank(1090, 210, 220, ["#FFD0D0", "#C860B0"], 5);
    P.ridge(520, 24, 1, P.down(490, 600, ["#E0709A", "#A84AA0"]), P.alpha("#FFE0B0", 0.7));
    P.ridge(566, 12, 4, P.down(545, 720, ["#8A3FA4", "#3A1A80"]), P.alpha("#FFC2A0", 0.7));
    P.mirrored(640, () => P.leaves(70, 740, 1.1, 8, ["#B0509A", "#2A1468"]));
});

const figure = (code, effects, stacks) =>
    P.picture(340, 360, () => {
        P.shade(170, 322, 150, 26, 0.8);
        P.kit(code, 170, 180, 300, { shadow: 6, ...effects });
        P.stacks(stacks, 30);
    }, { density: 1.5 });
exports["welcomelayer/bison"] = figure("1f9ac", { flip: true }, [[290, 336, 3, 1]]);
exports["welcomelayer/machine"] = figure("1f3b0", { turn: 4 }, [[46, 330, 6, 0], [96, 338, 3, 1], [290, 336, 4, 2]]);

const page = draw =>
    P.picture(640, 360, () => {
        P.shade(320, 326, 290, 28, 0.7);
        draw();
        P.sparkles([[120, 60, 14], [530, 44, 18], [590, 130, 10]], "#FFFBE0");
    }, { density: 1.5 });
exports["welcomelayer/page 2"] = page(() => {
    P.kit("1f98a", 140, 120, 160, { turn: -12, shadow: 5 });
    P.kit("1f43c", 500, 120, 160, { turn: 12, shadow: 5 });
    P.kit("1f42f", 100, 250, 150, { turn: -8, shadow: 5 });
    P.kit("1f438", 540, 250, 150, { turn: 8, shadow: 5 });
    P.chest(320, 330, 220, { open: true });
});
exports["welcomelayer/page 3"] = page(() => {
    P.kit("1f3c1", 500, 120, 190, { turn: 10, shadow: 5 });
    P.kit("1f3c6", 320, 140, 270, { shadow: 6 });
    P.kit("1f3c7", 120, 220, 220, { flip: true, shadow: 5 });
    P.kit("1f3ce-fe0f", 440, 215, 280, { flip: true, shadow: 5 });
});
exports["welcomelayer/page 4"] = page(() => {
    P.kit("1f5fa-fe0f", 170, 190, 240, { turn: -12, shadow: 5 });
    P.kit("1f3dd-fe0f", 370, 175, 340, { shadow: 6 });
    P.kit("1f9ed", 110, 275, 120, { turn: 10, shadow: 5 });
    P.chest(520, 324, 120, { open: true });
});
