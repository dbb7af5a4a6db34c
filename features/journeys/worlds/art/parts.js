// What the islands and the chapters of the journey are built from.
const P = require("paint");

/** Each world has its own ground, light and plants. */
const WORLDS = {
    palms: {
        grass: ["#8BE07A", "#4CC468", "#2FA868"],
        rock: ["#D89050", "#A8602C", "#7A4028"],
        sand: ["#FFE0A8", "#FFF0B8", "#F7CB74"],
        bush: ["#8BE87A", "#22A060", "#0C604C"],
        sky: ["#4A259C", "#B050B0", "#FFA890"],
        cliff: ["#B88070", "#84506C", "#523060"],
        water: ["#1C7860", "#30B8E8", "#58D8F4"],
        plants: ["1f334", "1f334", "1f33a", "1f980"],
    },
    dunes: {
        grass: ["#FFE6A0", "#F0BC60", "#DC9840"],
        rock: ["#E09058", "#B05C30", "#7A3428"],
        sand: ["#FFE8B8", "#FFF4CC", "#F4C880"],
        bush: ["#C8E070", "#7CA040", "#3C6040"],
        sky: ["#5A2590", "#D8507C", "#FFC078"],
        cliff: ["#F0B078", "#C87048", "#8A3C40"],
        water: ["#8A6030", "#28B0C8", "#70E4F0"],
        plants: ["1f335", "1f335", "1f42a", "1f982"],
    },
    fair: {
        grass: ["#C8A0FF", "#8C6AE8", "#6044C0"],
        rock: ["#E07AB8", "#A03C90", "#5C2070"],
        sand: ["#FFD0E8", "#FFE8F4", "#F4A8D0"],
        bush: ["#FFB0E0", "#D050B0", "#702080"],
        sky: ["#20106C", "#7030C0", "#FF80C0"],
        cliff: ["#B080F0", "#6C40B8", "#3C2080"],
        water: ["#5C2890", "#F070C8", "#FFB8E8"],
        plants: ["1f388", "1f36d", "1f36d", "1f388"],
    },
    jungle: {
        grass: ["#70C860", "#2C9850", "#146848"],
        rock: ["#90805C", "#605040", "#3C3038"],
        sand: ["#E8D8A0", "#F0E4B0", "#C8B070"],
        bush: ["#60D070", "#188050", "#084840"],
    },
    ice: {
        grass: ["#FFFFFF", "#E0EEFF", "#B8D4F8"],
        rock: ["#D0E4FF", "#90B0F0", "#5C78C8"],
        sand: ["#E8F4FF", "#FFFFFF", "#C0DCF8"],
        bush: ["#FFFFFF", "#C8DCF8", "#88A8E0"],
    },
    moon: {
        grass: ["#8878D0", "#5C4CA8", "#3C2C80"],
        rock: ["#7868B0", "#4C3C88", "#2C2060"],
        sand: ["#A89CE0", "#C0B8F0", "#7868B8"],
        bush: ["#A090F0", "#6050B0", "#302068"],
    },
};

const COAST = [
    [64, 470], [96, 372], [190, 300], [330, 252], [520, 236], [690, 268], [810, 330], [876, 420], [842, 500],
    [868, 580], [770, 650], [620, 648], [520, 606], [420, 628], [300, 664], [160, 640], [70, 570],
];
const LOW = [
    [104, 452], [124, 366], [206, 296], [336, 250], [520, 234], [684, 264], [792, 324], [842, 408], [800, 480],
    [816, 548], [748, 594], [636, 590], [540, 548], [430, 552], [330, 540], [256, 500], [170, 506],
];
const HIGH = [
    [250, 292], [320, 240], [440, 216], [580, 222], [668, 262], [650, 312], [560, 336], [470, 330], [380, 342],
    [290, 330],
];

/** Shallow water, a beach, and two steps of land; what stands on them is the world's own. */
function island(look, draw) {
    const coast = P.smooth(COAST, true);
    P.poly(P.move(coast, 0, 12));
    for (const [width, color] of [[150, "#1450E8E8"], [116, "#2850E8E8"], [84, "#4460F0E8"], [54, "#7790FFF0"], [22, "#EEFFFFFF"]])
        P.stroke(color, width);
    P.poly(P.move(coast, 0, 12), look.rock[0]);
    P.poly(coast, P.down(240, 660, look.sand));
    const low = P.smooth(LOW, true);
    P.poly(P.move(low, 4, 32), "#33A05A20");
    P.plateau(low, 24, look.rock, look.grass, 2);
    P.sow(5);
    for (let i = 0; i < 40; i++)
        P.oval(P.rnd(190, 770), P.rnd(320, 490), P.rnd(14, 40), P.rnd(5, 12), i % 2 ? "#22FFFFC0" : "#14065A40");
    const high = P.smooth(HIGH, true);
    P.poly(P.move(high, 6, 52), "#33064A40");
    P.plateau(high, 40, look.rock, look.grass, 5);
    draw(look);
}

const foot = (code, cx, bottom, size, effects) => {
    P.shade(cx, bottom - 2, size * 0.4, size * 0.1, 0.7);
    P.kit(code, cx, bottom - size * 0.44, size, effects);
};

module.exports = { WORLDS, island, foot };
