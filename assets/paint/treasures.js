// What has value: stones, chips, crowns and chests.

const { alpha, mix, ramp, lighter, darker, GOLD, RAINBOW } = require("./colors");
const { x } = require("./canvas");
const { TAU, degrees, range, dice, sow, rnd, move } = require("./numbers");
const {
    stops,
    lin,
    down,
    across,
    rad,
    fill,
    stroke,
    rect,
    box,
    disc,
    poly,
    curve,
    star,
    at,
    mirrored,
    inside,
} = require("./shapes");
const { glow, shade } = require("./light");

/** Bronze, silver, emerald, sapphire, ruby, amethyst, rainbow: each light, middle and dark. */
const RARITY = [
    ["#FFC79A", "#D9803E", "#7A3A14"],
    ["#FFFFFF", "#BFC6E6", "#656C9E"],
    ["#A8FFD6", "#1FC486", "#06603F"],
    ["#B4E6FF", "#2F8CF5", "#12309A"],
    ["#FFB0B8", "#F0304E", "#82062A"],
    ["#EBC2FF", "#A94DF5", "#4E14A0"],
    ["#FFFFFF", "#FF8AD0", "#6A3FE0"],
];
/** Violet, yellow, pink, golden. */
const CHIPS = [
    ["#8B47F5", "#4A17B0", "#FFF3D0"],
    ["#FFD65A", "#D9780A", "#FFFFFF"],
    ["#F2387C", "#A10743", "#FFE9C0"],
    ["#FFC826", "#C96A08", "#FFF3B0"],
];

/** A round cut stone; its colours are light, middle and dark. */
function gem(cx, cy, r, colors, rainbow) {
    const corner = (i, q) => [cx + Math.cos(((i + 0.5) * TAU) / 8) * q, cy + Math.sin(((i + 0.5) * TAU) / 8) * q];
    let table = [];
    for (let i = 0; i < 8; i++) {
        const lit = -Math.sin(((i + 1) * TAU) / 8 + 0.5),
            base = rainbow ? RAINBOW[i] : colors[1];
        const c = rainbow ? base : lit > 0 ? mix(base, colors[0], lit) : mix(base, colors[2], -lit * 0.9);
        poly([].concat(corner(i, r), corner(i + 1, r), corner(i + 1, r * 0.56), corner(i, r * 0.56)), c);
        stroke(c, r * 0.02);
        table = table.concat(corner(i, r * 0.56));
    }
    poly(
        table,
        lin(
            cx - r * 0.5,
            cy - r * 0.5,
            cx + r * 0.5,
            cy + r * 0.6,
            rainbow ? ["#FFFFFF", "#FFD9F5", "#9AD8FF"] : [colors[0], colors[1], mix(colors[1], colors[2], 0.3)],
        ),
    );
    stroke(alpha("#FFFFFF", 0.45), r * 0.035);
    poly(
        [].concat(corner(3, r * 0.56), corner(4, r * 0.56), corner(5, r * 0.56), corner(6, r * 0.56)),
        alpha("#FFFFFF", 0.25),
    );
}

/** A stone from its outline of radius 1; its colours run from dark to light. */
function cutStone(cx, cy, r, cut, colors) {
    const n = cut.length,
        next = dice(n + 3),
        rim = cut.map(q => [cx + q[0] * r, cy + q[1] * r]);
    const table = cut.map((q, i) => {
        const s = cut[(i + 1) % n];
        return [cx + (q[0] + s[0]) * 0.3 * r, cy + (q[1] + s[1]) * 0.3 * r - r * 0.05];
    });
    poly(move(rim, 0, r * 0.07), colors[0]);
    stroke(colors[0], r * 0.07);
    const face = (p, k) => {
        const u = (p[0][0] + p[1][0] + p[2][0]) / 3 - cx,
            v = (p[0][1] + p[1][1] + p[2][1]) / 3 - cy;
        const f = ramp(colors, 0.5 - ((u * 0.4 + v * 0.9) / Math.hypot(u, v)) * 0.3 + k + (next() - 0.5) * 0.2);
        poly(p, f);
        stroke(f, 0.8);
    };
    for (let i = 0; i < n; i++) {
        face([rim[i], rim[(i + 1) % n], table[i]], -0.08);
        face([table[i], table[(i + 1) % n], rim[(i + 1) % n]], 0.12);
    }
    poly(
        table,
        lin(cx - r * 0.4, cy - r * 0.6, cx + r * 0.4, cy + r * 0.5, [
            ramp(colors, 0.9),
            ramp(colors, 0.58),
            ramp(colors, 0.4),
        ]),
    );
    stroke("#66FFFFFF", Math.max(0.6, r * 0.025));
    x.save();
    poly(table);
    x.clip();
    poly(
        [
            [cx - r, cy + r * 0.35],
            [cx + r * 0.35, cy - r],
            [cx + r * 0.65, cy - r],
            [cx - r, cy + r * 0.65],
        ],
        "#38FFFFFF",
    );
    x.restore();
}

function crystal(cx, cy, w, h, turn, colors) {
    at(cx, cy, 1, degrees(turn), () => {
        poly(
            [
                [-w * 0.7, 0],
                [-w, -h * 0.72],
                [0, -h],
                [w, -h * 0.72],
                [w * 0.7, 0],
            ],
            down(-h, 0, [colors[1], colors[0]]),
        );
        poly(
            [
                [-w * 0.7, 0],
                [-w, -h * 0.72],
                [0, -h],
                [-w * 0.35, -h * 0.66],
                [-w * 0.25, 0],
            ],
            down(-h, 0, [colors[3], colors[1]]),
        );
        poly(
            [
                [-w * 0.25, 0],
                [-w * 0.35, -h * 0.66],
                [w * 0.42, -h * 0.66],
                [w * 0.3, 0],
            ],
            down(-h * 0.7, 0, [colors[2], colors[1]]),
        );
        poly(
            [
                [-w * 0.35, -h * 0.66],
                [0, -h],
                [w * 0.42, -h * 0.66],
            ],
            colors[3],
        );
    });
}

/** The casino's chip in the air: tilt 1 is its face, 0 its edge. */
function chip(cx, cy, r, tilt, turn, set) {
    const colors = CHIPS[set];
    at(cx, cy, r / 50, turn, () => {
        const thickness = 5 + 13 * (1 - tilt);
        const face = (dy, body, mark) => {
            x.save();
            x.translate(0, dy);
            x.scale(1, tilt);
            disc(0, 0, 50, body);
            for (let i = 0; i < 8; i++) {
                const t = (i * TAU) / 8 + 0.2;
                x.beginPath();
                x.arc(0, 0, 50, t - 0.17, t + 0.17);
                x.arc(0, 0, 37, t + 0.17, t - 0.17, true);
                x.closePath();
                fill(mark);
            }
            x.restore();
        };
        for (let d = thickness; d > 0; d -= 2) face(d, colors[1], darker(colors[2], 1.35));
        face(0, lin(-50, -50, 50, 50, [lighter(colors[0], 1.25), colors[0]]), colors[2]);
        x.scale(1, tilt);
        disc(0, 0, 35, colors[1]);
        disc(0, 0, 31.5, lin(-30, -30, 30, 30, ["#FFF3B8", "#FFC43A", "#D9780A"]));
        star(0, 2, 22, 0.5, 5, "#C96A08");
        star(0, 0, 22, 0.5, 5, "#FFF8DA");
    });
}

function chips(list) {
    list.forEach(c => chip(c[0], c[1], c[2], c[3], c[4], c[5]));
}

/** A mound of loose chips, most of them golden. */
function heap(cx, bottom, rx, h, r, seed) {
    sow(seed);
    curve(
        [
            cx - rx * 0.94,
            bottom,
            cx - rx * 0.5,
            bottom - h * 0.3,
            cx - rx * 0.35,
            bottom - h * 0.92,
            cx,
            bottom - h * 0.92,
            cx + rx * 0.35,
            bottom - h * 0.92,
            cx + rx * 0.5,
            bottom - h * 0.3,
            cx + rx * 0.94,
            bottom,
        ],
        down(bottom - h, bottom, ["#E8940F", "#8A4304"]),
    );
    for (let y = h; y >= 0; y -= r * 0.62) {
        const w = rx * Math.pow(1 - y / (h + r * 0.3), 0.78);
        const n = Math.max(1, Math.round((w * 2) / (r * 1.6)));
        for (let i = 0; i < n; i++) {
            const u = n > 1 ? (i / (n - 1)) * 2 - 1 : 0,
                k = rnd();
            const X = cx + u * (w - r * 0.5) + (rnd() - 0.5) * r * 0.6,
                Y = bottom - y + (rnd() - 0.5) * r * 0.4;
            if (y < h - r) glow(X, Y, r * 1.45, r * 0.9, "#B84A00", 0.7);
            chip(X, Y, r, 0.42 + rnd() * 0.25, u * 18 + (rnd() - 0.5) * 34, k < 0.86 ? 3 : k < 0.94 ? 0 : 2);
        }
    }
}

/** Stacks of chips, back to front: each [x, y, count, one of CHIPS]. */
function stacks(list, r) {
    for (const [cx, cy, count, set] of list) {
        shade(cx + r * 0.15, cy + r * 0.12, r * 1.7, r * 0.85, 0.8);
        for (const i of range(count))
            chip(cx + Math.sin(i * 2.3 + cx) * r * 0.045, cy - (i + 1) * r * 0.25, r, 0.5, 0, set);
    }
}

/** For sizes beyond the kit's pictures. */
function crown(cx, bottom, w, turn) {
    at(cx, bottom, w / 260, turn, () => {
        const rod = k =>
            across(-k, k, [
                [0, "#C96A08"],
                [0.16, "#FFC43A"],
                [0.34, "#FFF6C9"],
                [0.56, "#FFC43A"],
                [0.84, "#E8940F"],
                [1, "#9A4A04"],
            ]);
        curve([-98, -40, -160, -186, 160, -186, 98, -40], rad(-26, -136, 140, ["#FF5C6E", "#C8103E", "#5A0420"]));
        const points = [
            -100, -24, -104, -60, -114, -96, -128, -128, -108, -96, -76, -70, -66, -150, -50, -84, -18, -80, 0, -178,
            18, -80, 50, -84, 66, -150, 76, -70, 108, -96, 128, -128, 114, -96, 104, -60, 100, -24,
        ];
        curve(points, rod(128));
        stroke("#8A4304", 6);
        fill(rod(128));
        stroke(alpha("#FFF6C9", 0.8), 1.6);
        inside(() => rect(-130, -70, 260, 50, down(-70, -26, [alpha("#8A4304", 0), alpha("#8A4304", 0.55)])));
        for (const b of [
            [-128, -132, 12],
            [-66, -154, 13],
            [0, -183, 16],
            [66, -154, 13],
            [128, -132, 12],
        ]) {
            disc(b[0], b[1] + 1, b[2] + 2, "#8A4304");
            disc(b[0], b[1], b[2], rad(b[0] - 4, b[1] - 5, b[2] * 1.6, ["#FFFFFF", "#FFDD62", "#D9780A"]));
        }
        for (const g of [
            [0, -72, 23, 4],
            [-62, -68, 13, 3],
            [62, -68, 13, 3],
        ]) {
            disc(g[0], g[1] + 1, g[2] + 2, "#7A3A00");
            gem(g[0], g[1], g[2], RARITY[g[3]]);
        }
        curve(
            [
                -108, -42, -50, -28, 50, -28, 108, -42, 114, -30, 112, -16, 104, -8, 50, 8, -50, 8, -104, -8, -112, -16,
                -114, -30, -108, -42,
            ],
            rod(112),
        );
        stroke("#8A4304", 3);
        for (let i = -2; i <= 2; i++) {
            disc(i * 41, -13 - i * i * 1.9, 10, "#7A3A00");
            gem(i * 41, -14 - i * i * 1.9, 9.5, RARITY[i % 2 ? 2 : 4]);
        }
    });
}

/** Its look: wood, metal, open, stone, rank (1 plain, 2 studs, 3 crest). */
function chest(cx, bottom, w, look = {}) {
    const wood = look.wood || ["#B45CF5", "#7A2BC8", "#43127F"],
        metal = look.metal || GOLD,
        dark = darker(metal[2], 1.55),
        rank = look.rank || 2;
    // A picture that ends close to the chest says how far its shadow may reach.
    const [far, deep] = look.shade || [w * 0.72, w * 0.13];
    shade(cx, bottom, far, deep, 1);
    at(cx, bottom, w / 400, 0, () => {
        const stud = (X, Y) => {
            if (rank < 2) return;
            disc(X, Y + 1.5, 6.5, alpha(dark, 0.7));
            disc(X, Y, 5.5, rad(X - 1.5, Y - 2, 8, ["#FFFFFF", metal[1], metal[2]]));
        };
        const planks = ys =>
            ys.forEach(y => {
                rect(-210, y, 420, 3, alpha("#14003C", 0.38));
                rect(-210, y + 3, 420, 2, alpha("#FFFFFF", 0.13));
            });
        if (look.open) {
            const lid = k =>
                curve(
                    [
                        -172 + k,
                        -208,
                        -172 + k,
                        -208,
                        -204 + k,
                        -362,
                        -204 + k,
                        -362,
                        -208 + k,
                        -402 + k,
                        -150,
                        -420 + k,
                        0,
                        -420 + k,
                        150,
                        -420 + k,
                        208 - k,
                        -402 + k,
                        204 - k,
                        -362,
                        204 - k,
                        -362,
                        172 - k,
                        -208,
                        172 - k,
                        -208,
                    ],
                    "transparent",
                );
            lid(0);
            fill(down(-420, -208, [metal[0], metal[1], metal[2]]));
            stroke(dark, 2);
            lid(17);
            fill(dark);
            lid(21);
            fill(down(-400, -208, [wood[2], wood[1], "#FF9A4A"]));
            inside(() => {
                planks([-352, -304, -256]);
                mirrored(0, () =>
                    poly(
                        [-134, -410, -98, -410, -82, -200, -112, -200],
                        down(-410, -200, [metal[2], metal[1], metal[0]]),
                    ),
                );
                glow(0, -205, 270, 200, "#FFE27A", 1);
            });
            box(-30, -434, 60, 42, 12, down(-434, -392, metal));
            stroke(dark, 2);
            if (look.stone) gem(0, -413, 13, look.stone);
            mirrored(0, () => {
                stud(-186, -368);
                stud(-116, -402);
                stud(-175, -290);
            });
            poly([-176, -216, 176, -216, 206, -176, -206, -176], down(-216, -176, [metal[2], metal[0]]));
            heap(0, -180, 186, 74, 27, 4);
            glow(0, -262, 170, 90, "#FFF6C9", 0.55);
        } else {
            const lid = k =>
                curve(
                    [
                        -200 + k,
                        -176,
                        -204 + k,
                        -250,
                        -196 + k,
                        -326 + k,
                        -124,
                        -326 + k,
                        -60,
                        -330 + k,
                        60,
                        -330 + k,
                        124,
                        -326 + k,
                        196 - k,
                        -326 + k,
                        204 - k,
                        -250,
                        200 - k,
                        -176,
                    ],
                    "transparent",
                );
            if (rank > 2) {
                mirrored(0, () => curve([0, -326, -30, -372, -74, -362, -104, -322], down(-366, -322, metal)));
                star(0, -352, 38, 0.62, 5, down(-390, -320, metal));
                stroke(dark, 1.5);
                gem(0, -350, 15, look.stone);
            }
            lid(0);
            fill(down(-330, -176, metal));
            stroke(dark, 2);
            lid(15);
            fill(dark);
            lid(18);
            fill(
                down(-312, -176, [
                    [0, wood[1]],
                    [0.2, wood[0]],
                    [0.6, wood[1]],
                    [1, wood[2]],
                ]),
            );
            inside(() => {
                planks([-272, -230]);
                box(-170, -300, 340, 15, 7, alpha("#FFFFFF", 0.26));
                rect(
                    -200,
                    -330,
                    400,
                    160,
                    across(-200, 200, [
                        alpha("#14003C", 0.35),
                        alpha("#14003C", 0),
                        alpha("#14003C", 0),
                        alpha("#14003C", 0.4),
                    ]),
                );
            });
            mirrored(0, () => {
                box(-136, -329, 52, 152, 8, alpha("#14003C", 0.3));
                box(
                    -132,
                    -332,
                    44,
                    156,
                    8,
                    down(-332, -176, [
                        [0, metal[1]],
                        [0.2, metal[0]],
                        [0.5, metal[1]],
                        [1, metal[2]],
                    ]),
                );
                stud(-110, -262);
                stud(-110, -222);
            });
        }
        mirrored(0, () => box(-186, -20, 66, 24, 9, down(-20, 4, [metal[2], dark])));
        poly([-198, -170, 198, -170, 182, -10, -182, -10], down(-170, -10, metal));
        stroke(metal[2], 4);
        poly(
            [-180, -160, 180, -160, 167, -26, -167, -26],
            down(-160, -26, [mix(wood[0], wood[1], 0.4), wood[1], wood[2]]),
        );
        stroke(dark, 3);
        inside(() => {
            planks([-112, -68]);
            rect(-200, -160, 400, 34, down(-160, -126, [alpha("#14003C", 0.6), alpha("#14003C", 0)]));
            rect(
                -200,
                -170,
                400,
                160,
                across(-200, 200, [
                    alpha("#14003C", 0.35),
                    alpha("#14003C", 0),
                    alpha("#14003C", 0),
                    alpha("#14003C", 0.4),
                ]),
            );
        });
        mirrored(0, () => {
            poly([-136, -160, -84, -160, -78, -24, -128, -24], alpha("#14003C", 0.3));
            poly(
                [-132, -164, -88, -164, -82, -10, -124, -10],
                down(-164, -10, [metal[2], metal[0], metal[1], metal[2]]),
            );
            stud(-108, -118);
            stud(-105, -56);
            if (rank > 1) {
                curve([-186, -66, -150, -66, -136, -44, -136, -9, -136, -9, -181, -9, -181, -9], down(-66, -9, metal));
                stroke(dark, 1.5);
                stud(-164, -32);
            }
        });
        box(-210, -182, 420, 32, 12, dark);
        box(-210, -186, 420, 31, 12, down(-186, -155, metal));
        box(-198, -182, 396, 5, 2.5, alpha("#FFFFFF", 0.6));
        const plate = (dy, f) =>
            curve(
                [
                    -44,
                    -196 + dy,
                    -20,
                    -210 + dy,
                    20,
                    -210 + dy,
                    44,
                    -196 + dy,
                    52,
                    -140 + dy,
                    40,
                    -104 + dy,
                    0,
                    -84 + dy,
                    -40,
                    -104 + dy,
                    -52,
                    -140 + dy,
                    -44,
                    -196 + dy,
                ],
                f,
            );
        const sink = look.open ? 20 : 0;
        plate(sink + 8, alpha("#14003C", 0.4));
        plate(sink + 3, dark);
        plate(sink, down(-210 + sink, -84 + sink, metal));
        if (look.stone) {
            disc(0, -152 + sink, 31, dark);
            gem(0, -152 + sink, 29, look.stone);
        } else {
            const hole = darker(dark, 1.7);
            disc(0, -162 + sink, 14, hole);
            poly([-6, -158 + sink, 6, -158 + sink, 11, -120 + sink, -11, -120 + sink], hole);
        }
    });
}

/** A coin with a stone. */
function token(cx, cy, r, rarity) {
    const colors = RARITY[rarity],
        metal = rarity < 2 ? colors : GOLD,
        dark = darker(metal[2], 1.4);
    at(cx, cy, r / 100, 0, () => {
        disc(0, 9, 100, dark);
        disc(0, 0, 100, lin(-50, -100, 50, 100, metal));
        for (let i = 0; i < 24; i++) {
            const X = Math.cos((i * TAU) / 24) * 89,
                Y = Math.sin((i * TAU) / 24) * 89;
            disc(X, Y + 1.5, 4.4, alpha(dark, 0.6));
            disc(X, Y, 3.8, metal[0]);
        }
        disc(0, 0, 79, down(-79, 79, [dark, metal[0]]));
        disc(
            0,
            0,
            74,
            rarity === 6
                ? stops(x.createConicalGradient(0, 0, 0), RAINBOW.concat(RAINBOW[0]))
                : down(-74, 74, [colors[2], colors[1]]),
        );
        star(0, 3, 72, 0.66, 12, alpha(dark, 0.6));
        star(0, 0, 72, 0.66, 12, down(-72, 72, metal));
        disc(0, 0, 48, dark);
        gem(0, 0, 47, colors, rarity === 6);
        x.beginPath();
        x.arc(0, 0, 97, Math.PI * 1.1, Math.PI * 1.5);
        stroke(alpha("#FFFFFF", 0.7), 3.5);
    });
}

function ticket(cx, cy, w, rarity) {
    const colors = RARITY[rarity];
    at(cx, cy, w / 200, -12, () => {
        const shape = (dy, f) => {
            x.beginPath();
            x.moveTo(-90, -58 + dy);
            x.lineTo(90, -58 + dy);
            x.lineTo(100, -48 + dy);
            x.arc(100, dy, 17, -Math.PI / 2, Math.PI / 2, true);
            x.lineTo(100, 48 + dy);
            x.lineTo(90, 58 + dy);
            x.lineTo(-90, 58 + dy);
            x.lineTo(-100, 48 + dy);
            x.arc(-100, dy, 17, Math.PI / 2, -Math.PI / 2, true);
            x.lineTo(-100, -48 + dy);
            x.closePath();
            fill(f);
        };
        shape(8, darker(colors[2], 1.3));
        shape(0, down(-58, 80, colors));
        box(-72, -44, 144, 88, 10, alpha(colors[2], 0.45));
        stroke(alpha("#FFFFFF", 0.75), 3.5);
        star(0, 5, 36, 0.5, 5, colors[2]);
        star(0, 2, 36, 0.5, 5, down(-34, 34, ["#FFFFFF", colors[0]]));
        mirrored(0, () => disc(-52, 0, 5, colors[0]));
    });
}

module.exports = { RARITY, CHIPS, gem, cutStone, crystal, chip, chips, heap, stacks, crown, chest, token, ticket };
