const P = require("paint");

const COLORS = { off: ["#3A3560", "#15102E"], red: ["#FF9A8A", "#E01430"], green: ["#C8FFD8", "#18B860"] };

for (const [name, [light, deep]] of Object.entries(COLORS))
    exports[`racing/light ${name}`] = P.picture(64, 64, () => {
        if (name !== "off") P.glow(32, 32, 32, 32, deep, 0.9);
        P.disc(32, 33, 23, "#0A0428");
        P.disc(32, 31, 22, P.down(9, 53, ["#8A84B8", "#3A3560"]));
        P.disc(32, 32, 17, P.rad(27, 26, 22, [light, deep, P.darker(deep, 1.6)]));
        P.oval(27, 25, 6, 4, P.alpha("#FFFFFF", name === "off" ? 0.15 : 0.6));
    });

/** Opens the places. */
exports["racing/podium"] = P.picture(52, 52, () => {
    P.box(10, 27, 10, 13, 2.5, "#D6CCFF");
    P.box(32, 31, 10, 9, 2.5, "#D6CCFF");
    P.box(21, 22, 10, 18, 2.5, "#FFFFFF");
    P.star(26, 14.5, 7, 0.48, 5, "#FFDD62");
});
