const P = require("paint");

// Night, light, floor, crowd, rim and rows of each theme.
const THEMES = {
    spincup: {
        sky: ["#07104A", "#1440B8", "#0F2C90", "#0A1450"],
        crowd: ["#7FB2FF", "#4A7BE8", "#C8DEFF", "#3A5CD0", "#9A8BFF"],
        rim: "#8FD4FF", floor: "#4A8CFF", light: "#BFE4FF", edge: "#0A1A66",
        row: ["#2F66E0", "#183C9E"], low: ["#2148B4", "#17338E"], own: ["#8062F5", "#4F32C8"],
    },
    spincupextreme: {
        sky: ["#2A0410", "#B8281C", "#8A1414", "#3A0410"],
        crowd: ["#FFB27F", "#E86A3A", "#FFE0B8", "#C83A2A", "#FF8B6A"],
        rim: "#FFC46A", floor: "#FF8A3A", light: "#FFE0A8", edge: "#4A0A10",
        row: ["#AE301C", "#7A1414"], low: ["#962818", "#681010"], own: ["#C04A08", "#8A2C02"],
    },
};
const METALS = [["#FFF6C9", "#FFC43A", "#C96A08"], ["#FFFFFF", "#C4D2F5", "#6F84C0"], ["#FFD9B8", "#E8924E", "#9A4A1C"]];

function arena(look) {
    P.sow(7);
    P.rect(0, -9, 400, 638, P.down(0, 620, [look.sky[0], [0.3, look.sky[1]], [0.42, look.sky[2]], look.sky[3]]));
    for (const r of P.range(4)) {
        const y = cx => 108 + r * 27 - Math.pow((cx - 200) / 200, 2) * (40 - r * 5);
        for (const k of P.range(3))
            for (let cx = k * 3; cx < 402; cx += 7)
                P.disc(cx + P.rnd(-1, 1), y(cx) - 6 - k * 6.5 + P.rnd(-1, 1), 2.3, P.alpha(P.pick(look.crowd), 0.3 + r * 0.12));
        const tier = P.range(41).map(i => [i * 10, y(i * 10)]);
        P.line(tier, look.edge, 6);
        P.line(tier, P.alpha(look.rim, 0.45 + r * 0.14), 1.8);
    }
    P.oval(200, 236, 270, 50, P.down(186, 270, [look.floor, look.sky[2]]));
    P.rect(0, 236, 400, 60, P.down(236, 296, [P.alpha(look.sky[2], 0), look.sky[2]]));
    P.sparkles([[24, 128, 6], [124, 84, 7], [286, 88, 6], [104, 140, 5]], "#FFFFFF");
    P.ray(60, -20, 0.9, 300, 52, look.light, 0.75);
    P.ray(340, -20, Math.PI - 0.9, 300, 52, look.light, 0.75);
    P.rays(200, 124, 150, 14, "#FFFFFF", 0.4);
    P.glow(200, 128, 130, 110, look.light, 0.95);
    const silver = P.across(120, 280, ["#6F84C0", "#FFFFFF", "#C4D2F5", "#8A9ED8", "#4A5CA0"]);
    for (const [r, top, h] of [[76, 202, 10], [58, 191, 11]]) {
        P.oval(200, top + h, r, r * 0.17, silver);
        P.rect(200 - r, top, r * 2, h, silver);
        P.oval(200, top, r, r * 0.17, P.down(top - 12, top + 12, ["#B4C8F0", "#FFFFFF"]));
    }
    P.glow(200, 193, 54, 9, look.edge, 0.6);
    P.rect(0, -9, 400, 79, P.down(0, 70, [P.alpha(look.sky[0], 0.6), P.alpha(look.sky[0], 0)]));
    P.kit("1f3c6", 200, 129, 144);
    P.sparkles([[176, 78, 13], [250, 122, 8]], "#FFF2B0");
    P.at(0, -9, 1, 0, () => P.corners(22));
}

function plate(w, h, colors, rim) {
    P.box(0, 0, w, h, h / 3.6, rim);
    P.box(1.6, 1.6, w - 3.2, h - 3.2, h / 3.9, P.down(0, h, colors));
    P.box(16, 4, w - 32, 5, 2.5, P.alpha("#FFFFFF", 0.14));
}

for (const [name, look] of Object.entries(THEMES)) {
    exports[`${name}/arena`] = P.picture(400, 638, () => arena(look), { top: -9 });
    METALS.forEach((metal, i) => {
        exports[`${name}/row ${i + 1}`] = P.picture(376, 64, () => plate(376, 64, look.row, metal[1]));
    });
    exports[`${name}/row low`] = P.picture(376, 44, () => P.box(0, 0, 376, 44, 14, P.down(0, 44, look.low)));
    exports[`${name}/row own`] = P.picture(386, 64, () => plate(386, 64, look.own, "#FFFFFF"));
    exports[`${name}/row own low`] = P.picture(386, 44, () => plate(386, 44, look.own, "#FFFFFF"));
    exports[`${name}/tile`] = P.picture(200, 200, () => {
        P.glow(100, 100, 100, 100, look.rim, 0.9);
        P.rays(100, 100, 98, 14, "#FFFFFF", 0.5);
        P.kit("1f3c6", 100, 102, 150, { shadow: 4 });
        P.sparkle(60, 46, 13);
    });
}

METALS.forEach((metal, i) => {
    exports[`spincup/laurel ${i + 1}`] = P.picture(60, 60, () => {
        P.glow(30, 30, 30, 28, metal[1], 0.5);
        for (const side of [-1, 1])
            for (const k of P.range(5)) {
                const t = 0.5 + k * 0.42;
                P.at(30 + side * Math.sin(t) * 22, 29 + Math.cos(t) * 22, 1, P.degrees(-side * (t + 0.45)), () => P.oval(0, 0, 6, 2.9, metal[k % 2]));
            }
        P.disc(30, 31, 17.5, metal[2]);
        P.disc(30, 29, 17.5, P.down(12, 46, [metal[0], metal[1]]));
        P.disc(30, 29, 14, P.alpha(metal[2], 0.5), 1.2);
    });
});
exports["spincup/rocket"] = P.picture(120, 120, () => P.kit("1f680", 60, 60, 112, { shadow: 3 }));
