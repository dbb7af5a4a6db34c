const P = require("paint");

// Ivory skeletons, each drawn as a whole and cut into the places of the field that it lies in: [path, width]; width 0
// is a filled shape, -1 a hole in it.
const [W, H] = [78, 67];

function hunter() {
    const bones = [
        ["M52 34 Q62 36 64 50 Q72 58 94 60 Q118 62 130 50 Q142 38 140 20", 3.5],
        ["M104 66 L116 86 L108 104 L116 117 L104 120", 4.5],
        ["M98 64 L84 88 L94 104 L86 120", 6.5],
        ["M86 120 L72 122 M86 120 L75 115", 3.6],
        ["M64 62 L54 72 L45 68 M45 68 L41 72", 3.2],
        ["M20 113 L52 97 M16 109 L20 113 L18 119 M50 91 L52 97 L57 100", 5.5], // one that has come loose
        ["M67 55 Q60 68 66 78 M75 58 Q67 74 73 86 M83 60 Q76 72 79 80", 3.4],
        ["M90 56 Q102 50 112 58 Q112 70 100 72 Q90 70 90 56 Z", 0],
        ["M10 22 Q10 13 22 13 L38 10 Q56 8 58 24 Q59 36 50 38 L42 32 L13 32 Q10 30 10 22 Z", 0],
        ["M53 38 Q48 52 38 52 L18 53 Q14 50 17 47 L40 43 Z", 0],
        ["M14 31 L16.5 39 L20 31 Z M22 31 L25 39 L28 31 Z M30 31 L33 38 L36 31 Z M20 48 L22 42 L25 47 Z M28 46 L30.5 41 L33 45 Z", 0],
        ["M40 21 A5.5 5.5 0 1 0 51 21 A5.5 5.5 0 1 0 40 21 Z M26 19 L35 18 L33 26 L27 25 Z M14.5 20 A2 2 0 1 0 18.5 20 A2 2 0 1 0 14.5 20 Z", -1],
    ];
    const spine = [
        [61, 40, -0.9, 5], [65, 49, 0.9, 6], [72, 54, 0.4, 7], [80, 57, 0.2, 7], [87, 58, 0.1, 6], [117, 58, -0.3, 7], [125, 54, -0.6, 6.5],
        [132, 48, -0.9, 5.5], [137, 40, -1.2, 4.5], [140, 32, -1.5, 3.5], [140, 25, -1.6, 2.2]
    ];
    for (const [x, y, turn, size] of spine) {
        const [u, w] = [Math.sin(turn) * size, Math.cos(turn) * size];
        bones.splice(1, 0, [`M${x + u} ${y - w} L${x - u * 0.6} ${y + w * 0.6}`, 4]);
    }
    return bones;
}

function swimmer() {
    const bones = [
        ["M52 33 Q100 24 136 33 Q170 40 200 32", 4.5],
        ["M8 34 L30 25 Q42 15 56 22 Q62 33 55 43 Q42 48 30 41 L12 41 L28 35 Z", 0],
        ["M200 32 Q212 22 222 11 M200 32 Q214 28 223 24 M200 32 Q212 38 221 41 M200 32 Q208 44 218 54", 4],
        ["M39 29 A5 5 0 1 0 49 29 A5 5 0 1 0 39 29 Z", -1],
    ];
    for (const [x, y, size] of [[67, 30, 15], [88, 28, 18], [100, 28, 21], [112, 29, 22], [124, 31, 21], [136, 33, 19], [147, 35, 16],
             [167, 36, 13], [178, 36, 10], [189, 34, 7]])
        bones.splice(1, 0, [`M${x + 6} ${y - size * 0.85} Q${x - 6} ${y} ${x + 6} ${y + size}`, 4]);
    return bones;
}

/** Seen from above, with a curled tail. */
function lizard() {
    const bones = [
        ["M46 33 Q76 26 104 34 Q128 42 140 30 Q146 20 134 17 Q127 17 128 24", 4],
        ["M10 33 Q12 22 30 20 Q46 20 50 33 Q46 46 30 46 Q12 44 10 33 Z", 0],
        ["M62 30 L56 14 L46 10 M56 14 L60 6 M62 37 L56 53 L46 57 M56 53 L60 61", 3.6],
        ["M98 33 L106 16 L98 9 M106 16 L114 9 M98 38 L104 54 L96 60 M104 54 L112 60", 3.6],
        ["M27 27 A3.6 3.6 0 1 0 34.2 27 A3.6 3.6 0 1 0 27 27 Z M27 39 A3.6 3.6 0 1 0 34.2 39 A3.6 3.6 0 1 0 27 39 Z", -1],
    ];
    for (const [x, size] of [[68, 10], [76, 12], [84, 12], [92, 10]]) bones.splice(1, 0, [`M${x + 3} ${31 - size} Q${x - 3} 31 ${x + 3} ${31 + size}`, 3.4]);
    return bones;
}

function paint(bones) {
    const pass = (color, more) => {
        for (const [path, width] of bones) {
            if (width < 0) continue;
            P.svg(path, width ? undefined : color);
            if (width + more) P.stroke(color, width + more);
        }
    };
    P.x.lineCap = P.x.lineJoin = "round";
    P.at(0, 1.6, 1, 0, () => pass("#4A200C", 3));
    pass(P.down(0, 130, ["#FFFFFF", "#FFEFC8"]), 0);
    for (const [path, width] of bones) if (width < 0) P.svg(path, "#5E2C14");
}

function shell() {
    for (const i of P.range(34)) {
        const turn = i * 0.36, r = 1.8 * Math.exp(turn * 0.192);
        const [cx, cy] = [Math.cos(turn + 1) * r + 36, Math.sin(turn + 1) * r + 31];
        P.disc(cx, cy + 0.8, r * 0.46 + 1.6, "#B98A54");
        P.disc(cx, cy, r * 0.46 + 0.8, P.rad(cx - 1, cy - 2, r * 0.7 + 2, ["#FFFFFF", "#F5DFAE"]));
    }
    P.oval(53, 45, 6, 4.5, "#8A5A30");
}

function tooth() {
    P.at(39, 33, 1.05, 18, () => {
        P.svg("M-17 -18 Q0 -27 17 -18 Q18 8 2 27 Q-2 28 -4 24 Q-18 6 -17 -18 Z", "#4A200C");
        P.svg("M-15 -17 Q0 -24 15 -17 Q16 8 1 24 Q-16 6 -15 -17 Z", P.across(-16, 16, ["#FFFFFF", "#FFEFC8", "#D8AE74"]));
        P.svg("M-15 -17 Q0 -24 15 -17 Q14 -9 12 -8 Q0 -14 -13 -8 Z", "#C98E54");
    });
}

const SHAPES = {
    "1_shell": [1, 1, shell],
    "1_tooth": [1, 1, tooth],
    "2_lizard": [2, 1, () => paint(lizard())],
    "3_swimmer": [3, 1, () => paint(swimmer())],
    "4_hunter": [2, 2, () => P.at(2, 1, 1, 0, () => paint(hunter()))]
};

for (const [name, [columns, rows, draw]] of Object.entries(SHAPES))
    for (const part of P.range(columns * rows))
        exports[`dinodigger/Images/shapes/${name}/shape_${name}_0${part + 1}`]
            = P.picture(W, H, draw, { left: W * (part % columns), top: H * Math.floor(part / columns) });

Object.assign(exports, { drawHunter: () => paint(hunter()), drawSwimmer: () => paint(swimmer()), shell });
