// The stones of a chapter, its chests, and what stands on them.
const P = require("paint");

const STONES = {
    easy: ["#C8FFB0", "#2FC060", "#0B6B49"],
    medium: ["#C8F0FF", "#2A8CF0", "#16389C"],
    hard: ["#FFC8B0", "#F0403C", "#8A0C24"],
    plus: ["#F0D8FF", "#9A50F5", "#4A17B0"],
    plain: ["#FFFBE8", "#F0CC88", "#A8682C"],
};

function stone(colors, r = 44) {
    const q = r * 0.56, rim = ["#F0E8F8", "#B0A4D0", "#5E5290"];
    P.shade(72, 96, r * 1.4, q * 1.3, 0.7);
    P.oval(70, 94, r + 8, q + 5, rim[2]);
    P.rect(62 - r, 84, r * 2 + 16, 10, rim[2]);
    P.oval(70, 84, r + 8, q + 5, P.down(84 - q, 88 + q, [rim[1], rim[0]]));
    P.oval(70, 83, r, q, colors[2]);
    P.rect(70 - r, 74, r * 2, 9, colors[2]);
    P.oval(70, 74, r, q, P.rad(66, 74 - q * 0.7, r * 1.5, [colors[0], colors[1], colors[1]]));
    P.stroke(P.alpha(colors[0], 0.8), 1.5);
    P.oval(70, 75, r * 0.7, q * 0.66, P.alpha(colors[2], 0.3), 2.5);
}

const waypoint = (name, colors, draw) => (exports[`journeyworlds/chapter/waypoint-${name}`] = P.picture(140, 128, () => {
    stone(colors);
    draw?.();
}));
for (const name of ["easy", "medium", "hard", "plain"]) waypoint(name, STONES[name]);
const crystals = ["#4A17B0", "#8B47F5", "#C890FF", "#F4E4FF"];
waypoint("plus", STONES.plus, () => {
    P.crystal(56, 82, 10, 42, -0.45, crystals);
    P.crystal(84, 82, 10, 46, 0.45, crystals);
    P.crystal(70, 86, 15, 70, 0, crystals);
    P.sparkle(62, 30, 9, "#E0A8FF");
});
waypoint("multiplier", STONES.plain, () => P.kit("23f1-fe0f", 70, 46, 74, { shadow: 4 }));
waypoint("shortcut", STONES.plain, () => P.kit("1f45b", 70, 48, 70, { shadow: 4 }));
waypoint("event", STONES.plain, () => P.kit("1f9ed", 70, 48, 72, { shadow: 4 }));

for (const [name, colors] of Object.entries(STONES).slice(0, 4))
    exports[`journeyworlds/chapter/tasks/task-tab-${name}`] = P.picture(130, 34, () => {
        P.box(0, 0, 130, 34, 17, P.down(0, 34, [P.mix(colors[1], colors[2], 0.45), colors[2]]));
        P.box(1, 1, 128, 32, 16, P.alpha("#FFFFFF", 0.35), 1.5);
    });

// the small chests on the way
const WOOD = {
    easy: ["#7AE08A", "#1F9A50", "#0B4A30"],
    medium: ["#7AC0FF", "#2A6CE0", "#142C80"],
    hard: ["#FF9080", "#D8302C", "#6A0C20"],
    plus: ["#D8A0FF", "#8A3CE8", "#3C1290"],
};
for (const [name, wood] of Object.entries(WOOD)) {
    exports[`journeyworlds/chapter/chest-${name}`] = P.picture(84, 76, () => P.chest(42, 70, 74, { wood, shade: [42, 6] }));
    exports[`journeyworlds/chapter/chest-${name} open`] = P.picture(84, 96, () => P.chest(42, 90, 66, { wood, open: true, shade: [42, 6] }));
}

// the great chest at the end: iron, silver, gold
const METALS = [["#D8D4E4", "#8C86A4", "#443C5C"], ["#FFFFFF", "#C8D0F0", "#6A74A8"], P.GOLD];
const CHESTS = [["#9A8CB8", "#5C4C88", "#2C2050"], ["#B45CF5", "#7A2BC8", "#43127F"], ["#FF7AA0", "#D8205C", "#6A0830"]];

function chains() {
    for (const way of [[[24, 66], [120, 126], [216, 176]], [[216, 66], [120, 126], [24, 176]]]) {
        const links = P.along(P.smooth(way), 16);
        for (const odd of [0, 1])
            links.forEach((q, i) => {
                if (i % 2 !== odd) return;
                P.at(q[0], q[1], 1, P.degrees(q[2]), () => {
                    for (const [color, width] of [["#22164E", 8], ["#9A9CC4", 4.5], ["#E8EAFF", 1.4]])
                        odd ? P.line([[-9, 0], [9, 0]], color, width) : P.box(-12, -7, 24, 14, 7, color, width);
                });
            });
    }
    P.kit("1f512", 120, 118, 78, { shadow: 4 });
}
METALS.forEach((metal, i) => {
    const look = { wood: CHESTS[i], metal, rank: i + 1, stone: P.RARITY[[0, 4, 5][i]], shade: [118, 10] };
    const draw = open => () => P.chest(120, 214, open ? 176 : 208, { ...look, open });
    exports[`journeyworlds/chapter/great-chest-${i + 1}-chained`] = P.picture(240, 224, () => {
        draw(false)();
        chains();
    });
    exports[`journeyworlds/chapter/great-chest-${i + 1}-unchained`] = P.picture(240, 224, draw(false));
    exports[`journeyworlds/chapter/great-chest-${i + 1}-opened`] = P.picture(240, 224, draw(true));
});
exports["journeyworlds/chapter/terrace"] = P.picture(270, 120, () => {
    P.shade(135, 76, 130, 34, 0.6);
    for (const [cy, rx, ry] of [[64, 126, 40], [46, 110, 33]]) {
        P.oval(135, cy + 14, rx, ry, "#5E5290");
        P.rect(135 - rx, cy, rx * 2, 14, "#5E5290");
        P.oval(135, cy, rx, ry, P.down(cy - ry, cy + ry, ["#A89CCC", "#F0E8F8"]));
        P.stroke("#FFFFFF", 1.5);
    }
});

function star(on) {
    const points = P.ring(10, 1, 1).map((q, i) => [25 + q[0] * 50 * (i % 2 ? 0.22 : 0.4), 26 + q[1] * 50 * (i % 2 ? 0.22 : 0.4)]);
    P.poly(P.move(points, 0, 2.5));
    P.stroke(on ? "#7A3A00" : "#120A48", 9.5);
    P.poly(points);
    P.stroke(on ? "#9A4C04" : "#9C8AF0", 8.5);
    const face = P.down(5, 45, on ? ["#FFF9DA", "#FFD84A", "#FFA51E"] : ["#1D1257", "#35238E"]);
    P.poly(points, face);
    P.stroke(face, 3.5);
}
exports["journeyworlds/general/star-full"] = P.picture(50, 54, () => star(true));
exports["journeyworlds/general/star-empty"] = P.picture(50, 54, () => star(false));

exports["journeyworlds/padlock"] = P.picture(40, 42, () => {
    P.disc(20, 22, 19, "#120A48");
    P.disc(20, 20, 19, "#43309F");
    P.stroke("#A996FF", 1.5);
    P.kit("1f512", 20, 20, 26);
});
exports["journeyworlds/lost"] = P.picture(34, 34, () => {
    P.disc(17, 17, 16, P.down(0, 34, ["#F0403C", "#8A0C24"]));
    P.line([[11, 11], [23, 23]], "#FFFFFF", 4.5);
    P.line([[23, 11], [11, 23]], "#FFFFFF", 4.5);
});
exports["journeyworlds/shine"] = P.picture(60, 74, () => {
    P.poly([[26, 0], [46, 0], [22, 74], [2, 74]], "#38FFFFFF");
    P.poly([[52, 0], [58, 0], [34, 74], [28, 74]], "#38FFFFFF");
});

// the compass and its finds
exports["journeyworlds/compass/dial"] = P.picture(560, 560, () => {
    P.shade(280, 300, 270, 270, 0.7);
    P.disc(280, 280, 272, P.brass(8, 552));
    P.disc(280, 280, 258, "#5A2E10", 3);
    P.disc(280, 280, 246, P.rad(240, 200, 380, ["#4A3AA8", "#22166C", "#120A48"]));
    P.disc(280, 280, 244, "#FFD25A", 4);
    for (const i of P.range(72)) {
        const [a, b] = [P.ring(72, 1, 1)[i], i % 12 ? 232 : 220];
        P.line([[280 + a[0] * b, 280 + a[1] * b], [280 + a[0] * 240, 280 + a[1] * 240]], "#FFD25A", i % 12 ? 2 : 5);
    }
    P.star(280, 280, 128, 0.28, 8, "#40FFE9A0");
    P.star(280, 280, 112, 0.34, 4, P.alpha("#FFD25A", 0.5));
    for (const q of P.ring(6, 186, 186)) {
        P.disc(280 + q[0], 280 + q[1], 58, "#66100640");
        P.stroke("#88FFD25A", 3);
    }
});
exports["journeyworlds/compass/needle"] = P.picture(44, 300, () => {
    P.poly([[22, 6], [40, 150], [22, 150]], "#C80A4D");
    P.poly([[22, 6], [4, 150], [22, 150]], "#FF6A94");
    P.poly([[22, 294], [40, 150], [22, 150]], "#9A94C8");
    P.poly([[22, 294], [4, 150], [22, 150]], "#F4F0FF");
    P.disc(22, 150, 15, P.gold(135, 165));
    P.disc(22, 150, 6, "#8A4304");
});
exports["journeyworlds/compass bare"] = P.picture(96, 96, () => {
    P.disc(48, 48, 46, P.brass(2, 94));
    P.disc(48, 48, 37, P.rad(42, 34, 50, ["#4A3AA8", "#120A48"]));
    for (const q of P.ring(4, 30, 30)) P.disc(48 + q[0], 48 + q[1], 3, "#FFD25A");
});
/** A stop as the compass finds it, large and with its stars still to be won. */
for (const name of ["easy", "medium", "hard", "plain"])
    exports[`journeyworlds/compass/stop ${name}`] = P.picture(250, 230, () => {
        P.at(0, 0, 250 / 140, 0, () => stone(STONES[name]));
        [160, 172, 160].forEach((y, i) => P.at(50 + i * 50, y, 1, 0, () => star(false)));
    });
const find = (name, draw) => (exports[`journeyworlds/chapter/events/random/general/preview/${name}`] = P.picture(130, 130, draw));
const kit = code => () => P.kit(code, 65, 65, 118, { shadow: 4 });
find("TreasureMapPiece", kit("1f5fa-fe0f"));
find("Reward", kit("1f381"));
find("NextChangeSubtype", kit("1f504"));
find("Undefined", kit("2728"));
find("HiddenPath", () => {
    P.kit("1f97e", 58, 54, 84, { shadow: 4 });
    P.dashes([[12, 112], [46, 100], [80, 112], [118, 96]], true, 0.9);
});
find("NextChangeDifficulty", () => {
    P.kit("2696-fe0f", 65, 58, 104, { shadow: 4 });
    ["#2FC060", "#2A8CF0", "#F0403C"].forEach((color, i) => P.disc(33 + i * 32, 114, 11, color));
});
find("HiddenNodes", () => {
    P.at(-22, 26, 0.8, 0, () => stone(STONES.easy, 34));
    P.at(38, 0, 0.8, 0, () => stone(STONES.medium, 34));
    P.kit("2728", 42, 34, 56);
});

const badge = (count, colors) =>
    (exports[`journeyworlds/teaser/game/events/reward-badge-x${count}`] = P.picture(120, 120, () => {
        P.star(60, 62, 58, 0.82, 14, colors[2]);
        P.star(60, 58, 58, 0.82, 14, P.down(0, 116, colors));
        P.disc(60, 58, 40, P.alpha(colors[2], 0.8));
        P.text(`x${count}`, 60, 58, 46, "#FFFFFF", { edge: colors[2], edgeWidth: 4 });
    }));
badge(1, ["#F4C8A0", "#C87C48", "#6A3414"]);
badge(2, ["#FFFFFF", "#A8B4E0", "#48548C"]);
badge(3, P.GOLD);

exports["journeyworlds/tile"] = P.picture(130, 130, () => {
    P.oval(65, 98, 62, 24, "#1C74C8");
    P.oval(65, 94, 54, 19, "#F7CB74");
    P.oval(65, 88, 46, 16, "#3CC068");
    P.poly([[34, 88], [60, 34], [72, 34], [98, 88]], P.across(34, 98, ["#4A2A70", "#B06C88", "#E09880"]));
    P.oval(66, 35, 8, 4, "#FFC43A");
    P.line([[64, 38], [60, 60]], "#F0501E", 5);
    P.kit("1f334", 32, 66, 56, { shadow: 2 });
    P.kit("1f9ed", 98, 92, 56, { shadow: 3 });
});
exports["journeyworlds/totem plus"] = P.picture(84, 84, () => {
    P.kit("1f5ff", 42, 46, 74, { flip: true, shadow: 3 });
    P.crystal(42, 20, 7, 20, 0, crystals);
    P.crystal(30, 22, 5, 14, -0.4, crystals);
    P.crystal(54, 22, 5, 14, 0.4, crystals);
});
exports["journeyworlds/totem"] = P.picture(84, 84, () => P.kit("1f5ff", 42, 42, 82, { flip: true, shadow: 3 }));
