// The worlds that the seasons lie in. The middle and the lower third stay calm: days and doors stand there.
const P = require("paint");

function bubbles(places, seed) {
    P.sow(seed);
    for (const [cx, cy] of places) {
        const r = 2.5 + P.rnd() * P.rnd() * 10;
        P.disc(cx + P.rnd(-35, 35), cy, r, "#22FFFFFF");
        P.stroke("#88E8FFFF", 1.3);
        P.disc(cx, cy - r * 0.4, r * 0.22, "#DDFFFFFF");
    }
}

function coral(cx, cy, turn, length, width, colors) {
    const u = cx + Math.sin(turn) * length,
        v = cy - Math.cos(turn) * length;
    P.line([cx, cy, u, v], P.ramp(colors, Math.min(0.99, width / 15)), width);
    P.line([cx - width * 0.2, cy, u - width * 0.2, v - 1], "#30FFFFFF", width * 0.3);
    if (width <= 6) return;
    coral(u, v, turn - 0.35 - P.rnd() * 0.3, length * 0.76, width * 0.76, colors);
    coral(u, v, turn + 0.35 + P.rnd() * 0.3, length * 0.76, width * 0.76, colors);
}

function kelp(cx, bottom, h, tip, base) {
    const stem = P.range(9).map(i => [cx + Math.sin(i * 1.1 + cx) * 9, bottom - (i * h) / 8]);
    P.line(P.smooth(stem), base, 4);
    stem.forEach((q, i) => P.leaf(q[0], q[1], 52 - i * 2, 14, i === 8 ? 0 : i % 2 ? 0.7 : -0.7, tip, base));
}

exports["pluscalendar2/reef/backdrop"] = P.backdrop(() => {
    P.sow(4);
    P.rect(0, 0, 1280, 720, P.down(0, 720, ["#3FD9DC", [0.22, "#14A9CF"], [0.58, "#0D6FBA"], "#143F9C"]));
    P.glow(640, -40, 760, 380, "#D9FFF4", 0.75);
    for (let i = 0; i < 46; i++) {
        const cx = P.rnd() * 1280,
            cy = P.rnd() * P.rnd() * 120,
            w = 30 + P.rnd() * 60;
        const wave = [
            [cx - w, cy],
            [cx - w / 3, cy + 5],
            [cx + w / 3, cy - 4],
            [cx + w, cy + 2],
        ];
        P.line(P.smooth(wave), P.alpha("#FFFFFF", 0.08 + P.rnd() * 0.16), 2 + P.rnd() * 3);
    }
    for (let i = -4; i < 5; i++)
        P.shaft(640 + i * 120, 0, 14 + P.rnd() * 20, 640 + i * 215, 640, 50 + P.rnd() * 40, "#E8FFFA", 0.34);
    P.hills(
        [
            [-20, 190],
            [50, 170],
            [110, 260],
            [200, 300],
            [280, 450],
            [440, 500],
            [640, 540],
            [860, 490],
            [1000, 420],
            [1090, 270],
            [1180, 230],
            [1240, 150],
            [1300, 160],
        ],
        720,
        P.down(150, 640, ["#661080C0", "#0F58AC"]),
    );
    for (const [cx, h] of [
        [112, 330],
        [312, 330],
        [512, 340],
        [770, 330],
        [968, 340],
        [1168, 330],
    ])
        kelp(cx, 620, h, "#2CC7B4", "#0E7FA0");
    P.hills(
        [
            [-20, 560],
            [140, 580],
            [330, 566],
            [520, 596],
            [760, 590],
            [960, 566],
            [1130, 582],
            [1300, 556],
        ],
        720,
        P.down(560, 660, ["#2F9FC4", "#1B66AE"]),
    );
    P.hills(
        [
            [-20, 622],
            [200, 606],
            [420, 622],
            [640, 610],
            [860, 624],
            [1080, 604],
            [1300, 620],
        ],
        720,
        P.down(604, 720, ["#FFF0B8", "#F2CE88", "#B8909C"]),
    );
    P.glow(640, 650, 330, 60, "#FFFBE0", 0.8);
    for (let i = 0; i < 70; i++) {
        const cx = P.rnd() * 1280,
            cy = 630 + P.rnd() * 90,
            w = 10 + P.rnd() * 22;
        P.line(
            P.smooth([
                [cx - w, cy],
                [cx, cy - 3],
                [cx + w, cy],
            ]),
            i % 2 ? "#44FFFFFF" : "#22305C9A",
            2.5,
        );
    }
    const tones = [
        ["#FFD0A8", "#F2643C"],
        ["#F0D0FF", "#9A50F5"],
        ["#FFF3A8", "#F0A02A"],
        ["#B8FFF0", "#18B8A8"],
    ];
    for (const [cx, tone, scale] of [
        [34, 0, 1.25],
        [150, 1, 0.9],
        [206, 2, 1.1],
        [346, 3, 0.85],
        [452, 0, 1.15],
        [826, 1, 1.15],
        [884, 2, 0.8],
        [1020, 0, 1.05],
        [1140, 3, 0.85],
        [1244, 1, 1.25],
    ])
        P.at(cx, 638, scale, P.rnd(-9, 9), () => {
            for (const turn of [-0.75, 0.75, 0]) coral(0, 0, turn, turn ? 15 : 19, 11, tones[tone]);
        });
    for (const cx of [98, 284, 398, 950, 1086, 1190])
        for (const [dx, h] of [
            [-11, 30],
            [11, 38],
            [0, 50],
        ])
            P.at(cx + dx, 638, 1, dx, () => {
                const c = cx % 4 ? ["#FFB8E0", "#C048B0"] : ["#9BE6FF", "#2A70E8"];
                P.box(-7, -h, 14, h, 6, P.down(-h, 0, c));
                P.oval(0, 4 - h, 4.5, 2.4, c[1]);
            });
    for (const cx of [0, 84, 240, 330, 424, 486, 800, 866, 1040, 1124, 1208, 1280]) {
        const r = P.rnd(20, 36);
        P.oval(cx, 642, r, r * 0.45, P.down(642 - r * 0.45, 652, ["#9AA8F4", "#4A4FC0"]));
    }
    bubbles(
        P.range(70).map(i => [[40, 310, 500, 790, 985, 1240][i % 6], 110 + ((i * 173) % 500)]),
        9,
    );
    P.glow(640, 380, 270, 360, "#FFF3B0", 0.8);
    P.kit("1f422", 116, 152, 96, { flip: true, turn: 12 });
    P.kit("1f420", 322, 160, 56, { flip: true });
    P.kit("1f420", 384, 144, 34, { flip: true });
    P.kit("1fabc", 966, 164, 66, { turn: 12 });
    P.kit("1f420", 1150, 168, 62);
    P.kit("1f420", 1208, 146, 36);
    for (const [cx, cy, h, turn] of [
        [470, 732, 84, 0.1],
        [812, 734, 76, -0.1],
    ])
        P.fern(cx, cy, h, turn, 0.6, 6, "#3FE0B8", "#0B5A78", "#55C8FFF0");
    P.kit("1f980", 580, 672, 72, { shadow: 4, turn: -6 });
    P.kit("1f9aa", 706, 674, 62, { shadow: 4 });
    P.kit("1f41a", 752, 696, 34, { shadow: 3 });
});

exports["pluscalendar2/blossom/backdrop"] = P.backdrop(() => {
    P.sow(7);
    P.rect(0, 0, 1280, 720, P.down(0, 620, ["#7FA8FF", [0.35, "#C9B0FF"], [0.7, "#FFC4DC"], "#FFE6D0"]));
    P.glow(640, 250, 560, 360, "#FFFBE8", 0.9);
    P.cloudBank(250, 210, 200, ["#FFFFFF", "#F4D4F4"], 3);
    P.cloudBank(1010, 180, 230, ["#FFFFFF", "#F4D4F4"], 5);
    P.peaks(470, 210, 6, ["#B4A4F0", "#D8B4EC"], ["#9A8CE4", "#C49CE0"]);
    P.ridge(470, 16, 2, P.down(440, 600, ["#F0A8D0", "#D87CB8"]));
    // the pagoda, far and pale
    P.at(640, 480, 1, 0, () => {
        for (const [y, w] of [
            [0, 92],
            [-48, 74],
            [-92, 56],
        ]) {
            P.box(-w * 0.55, y - 40, w * 1.1, 42, 3, P.down(y - 40, y, ["#FFE8EC", "#E8B4CC"]));
            P.outline(
                [
                    [-w, y - 36],
                    [-w * 0.6, y - 42, -w * 0.45, y - 62],
                    [w * 0.45, y - 62],
                    [w * 0.6, y - 42, w, y - 36],
                ],
                P.down(y - 62, y - 36, ["#E06A98", "#A83A78"]),
            );
        }
    });
    const tree = (cx, bottom, flip, seed) => {
        P.at(cx, bottom, [flip, 1], 0, () => {
            const bark = P.across(-30, 40, ["#A8687C", "#7A3E5C", "#54264A"]);
            P.line(P.smooth([[0, 0], [14, -120], [-10, -230], [30, -340]]), bark, 40);
            P.line(P.smooth([[6, -190], [80, -270], [150, -300]]), bark, 20);
            P.line(P.smooth([[2, -220], [-70, -300], [-120, -330]]), bark, 18);
            for (const [dx, dy, w, h] of [
                [-120, -360, 70, 44],
                [150, -330, 84, 48],
                [30, -400, 120, 62],
                [60, -460, 80, 46],
            ])
                P.bush(dx, dy, w, h, ["#FFF0F6", "#FFB4D4", "#E8689C"], seed + dx, 20);
        });
    };
    tree(70, 640, 1, 3);
    tree(1210, 640, -1, 8);
    P.ridge(610, 12, 5, P.down(596, 720, ["#A8E08C", "#58B87C", "#2C7C74"]));
    P.hills(
        [
            [380, 730],
            [460, 664],
            [640, 650],
            [830, 664],
            [910, 730],
        ],
        730,
        P.down(650, 720, ["#8AD4F4", "#4A8CE0"]),
    );
    for (let i = 0; i < 14; i++)
        P.oval(P.rnd(460, 820), P.rnd(668, 712), P.rnd(14, 40), 2, P.alpha("#FFFFFF", 0.5));
    for (let i = 0; i < 90; i++)
        P.oval(P.rnd(0, 1280), P.rnd(612, 716), 5, 3, P.pick(["#FFD0E4", "#FF9CC4", "#FFFFFF"]));
    for (const [cx, cy, s] of [
        [180, 640, 46],
        [330, 662, 38],
        [960, 660, 40],
        [1090, 640, 46],
    ])
        P.kit("1f338", cx, cy, s, { shadow: 3 });
    P.kit("1f3ee", 300, 150, 66, { shadow: 4 });
    P.kit("1f3ee", 980, 150, 66, { shadow: 4 });
    P.kit("1f98b", 430, 170, 44, { turn: -14 });
    P.kit("1f98b", 870, 180, 36, { turn: 12, flip: true });
    P.kit("1f9a2", 600, 676, 62, { shadow: 3 });
    P.glow(640, 380, 280, 360, "#FFFBE0", 0.7);
});

exports["pluscalendar2/volcano/backdrop"] = P.backdrop(() => {
    P.sow(5);
    P.rect(0, 0, 1280, 720, P.down(0, 560, ["#1C0E34", [0.4, "#4A1848"], [0.75, "#A83A34"], "#FF8A2E"]));
    P.stars(90, 4, 200);
    P.cloudBank(250, 150, 260, ["#5A2A54", "#2E1440"], 4);
    P.cloudBank(1040, 130, 280, ["#5A2A54", "#2E1440"], 9);
    P.glow(640, 170, 420, 260, "#FF7A2A", 0.95);
    // the mountain, with lava down its flanks
    P.outline(
        [
            [150, 560],
            [430, 400, 540, 176],
            [600, 196, 640, 186],
            [690, 196, 742, 176],
            [850, 400, 1130, 560],
        ],
        P.down(176, 560, ["#6A3048", "#38183C", "#1E0C2C"]),
    );
    P.oval(640, 182, 100, 15, P.rad(640, 182, 100, ["#FFFBD0", "#FFB02A", "#E0400E"]));
    for (const way of [
        [[600, 184], [590, 260], [548, 330], [560, 420], [500, 540]],
        [[660, 186], [690, 280], [672, 360], [740, 440], [760, 550]],
        [[710, 180], [770, 290], [810, 400], [900, 540]],
    ]) {
        const path = P.smooth(way);
        P.line(path, "#55FF5A14", 26);
        P.line(path, "#FF7A1E", 12);
        P.line(path, "#FFE27A", 5);
    }
    P.sparkles([[560, 120, 9], [700, 90, 12], [640, 60, 8], [760, 130, 7]], "#FFB04A");
    P.ridge(520, 22, 6, P.down(500, 640, ["#4A1E3C", "#260E2C"]));
    // the lake of lava, and the ledge before it
    P.rect(0, 560, 1280, 160, P.down(560, 720, ["#FF9A2A", "#FF5A14", "#B41E0E"]));
    for (let i = 0; i < 60; i++) {
        const w = P.rnd(14, 70),
            cx = P.rnd(0, 1280),
            cy = P.rnd(572, 716);
        P.oval(cx, cy, w, w * 0.1, P.alpha(P.pick(["#FFE27A", "#FFC04A", "#8A1408"]), P.rnd(0.35, 0.8)));
    }
    P.glow(640, 640, 760, 120, "#FFD04A", 0.5);
    for (const [cx, w] of [[-10, 190], [1290, 190]])
        P.poly(
            [cx - w, 730, cx - w * 0.8, 590, cx - w * 0.2, 566, cx + w * 0.4, 600, cx + w * 0.9, 650, cx + w, 730],
            P.down(566, 730, ["#6A4058", "#2E1630"]),
        );
    P.kit("1f525", 62, 600, 62, { shadow: 3 });
    P.kit("1f525", 1226, 604, 54, { shadow: 3 });
    P.motes(60, 3, 0, 120, 1280, 520, "#FFA03A");
});

/** By day nothing of it is violet: the fire stays warm. */
exports["tovrin/pluscalendar2/volcano/backdrop"] = P.backdrop(() => {
    // The crater stands below the awning.
    const low = way => way.map(([cx, cy]) => [cx, 236 + (cy - 176) * 0.846]);
    P.sow(5);
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 560, ["#A8281E", [0.3, "#E0502A"], [0.62, "#FF8A3A"], "#FFD07A"]));
    P.glow(640, 210, 620, 330, "#FFE08A", 0.95);
    P.rays(640, 236, 600, 20, "#FFF0B0", 0.34);
    for (const [cx, cy, w, seed] of [[-60, 200, 250, 4], [250, 168, 230, 7], [1040, 150, 260, 9], [1380, 210, 240, 3]])
        P.cloudBank(cx, cy, w, ["#FFB884", "#D85A38"], seed);
    P.peaks(566, 130, 6, ["#C85030", "#F08A4A"], ["#9A3626", "#D8683A"]);
    // the mountain, with lava down its flanks
    P.outline([[120, 566], [430, 424, 540, 236], [600, 256, 640, 246], [690, 256, 742, 236], [850, 424, 1160, 566]],
        P.down(236, 566, ["#A8402C", "#7A2420", "#4A1418"]));
    P.outline([[640, 246], [690, 256, 742, 236], [850, 424, 1160, 566], [900, 566], [700, 424, 640, 246]], "#2E2A0808");
    P.glow(640, 236, 190, 70, "#FFF0A0", 1);
    P.oval(640, 242, 101, 15, P.rad(640, 242, 100, ["#FFFFE8", "#FFD04A", "#FF6A1A"]));
    for (const way of [[[600, 184], [590, 260], [548, 330], [560, 420], [500, 556]],
             [[660, 186], [690, 280], [672, 360], [740, 440], [760, 566]], [[710, 180], [770, 290], [810, 400], [900, 556]]]) {
        const path = P.smooth(low(way));
        P.line(path, "#44FF7A1E", 34);
        P.line(path, "#FF6A14", 17);
        P.line(path, "#FFB02A", 10);
        P.line(path, "#FFF3A0", 4);
    }
    // what the mountain throws up
    for (const [turn, far] of [[-62, 150], [-38, 190], [-14, 170], [12, 200], [36, 180], [60, 150]]) {
        const a = ((turn - 90) * Math.PI) / 180, path = P.smooth([
            [640 + turn * 0.6, 236], [640 + Math.cos(a) * far * 0.6, 240 + Math.sin(a) * far * 0.75],
            [640 + Math.cos(a) * far * 1.15, 250 + Math.sin(a) * far * 0.8]
        ]);
        P.line(path, "#66FFC04A", 9);
        P.line(path, "#FFF0A0", 3);
        P.lamp(path[path.length - 1][0], path[path.length - 1][1], 6, "#FFB02A");
    }
    P.ridge(540, 18, 6, P.down(520, 640, ["#7A2A20", "#4A1614"]));
    // the lake of lava, and the ledges before it
    P.rect(P.LEFT, 566, 1680, 154, P.down(566, 720, ["#FFC04A", [0.45, "#FF8420"], "#D83A14"]));
    for (let i = 0; i < 90; i++) {
        const w = P.rnd(14, 70), cx = P.rnd(P.LEFT, P.RIGHT), cy = P.rnd(576, 716);
        P.oval(cx, cy, w, w * 0.1, P.alpha(P.pick(["#FFF0A0", "#FFD04A", "#B8260C"]), P.rnd(0.35, 0.8)));
    }
    P.glow(640, 600, 760, 90, "#FFF0A0", 0.6);
    for (const [cx, w] of [[-60, 230], [1340, 230]]) {
        P.poly([cx - w, 730, cx - w * 0.8, 600, cx - w * 0.2, 576, cx + w * 0.4, 610, cx + w * 0.9, 660, cx + w, 730],
            P.down(576, 730, ["#9A4A34", "#4A1A16"]));
        P.line([cx - w * 0.8, 600, cx - w * 0.2, 576, cx + w * 0.4, 610, cx + w * 0.9, 660], "#FFB070", 3);
    }
    P.motes(70, 3, P.LEFT, 90, 1680, 560, "#FFD04A");
}, { wide: true });

exports["pluscalendar2/reef/air"] = P.picture(40, 40, () => {
    P.disc(20, 20, 16, "#2CFFFFFF");
    P.stroke("#AAE8FFFF", 2);
    P.disc(14, 13, 4, "#DDFFFFFF");
});
exports["pluscalendar2/blossom/air"] = P.picture(40, 40, () =>
    P.at(20, 20, 1, 30, () =>
        P.outline([[0, 16], [-16, 4, -10, -14], [-4, -10, 0, -12], [4, -10, 10, -14], [16, 4, 0, 16]], P.down(-14, 16, ["#FFFFFF", "#FF9CC4"])),
    ),
);
exports["pluscalendar2/volcano/air"] = P.picture(40, 40, () => {
    P.glow(20, 20, 18, 18, "#FF8A2A", 0.9);
    P.disc(20, 20, 4, "#FFF0B0");
});

// The rock on which a season shows its great thing: flat above, and what grows there at its foot.
for (const [theme, body, top, growth] of [
    ["reef", ["#8C86F6", "#5148C8", "#2E2590"], ["#D9D4FF", "#A7A0FA"], "1fab8"],
    ["blossom", ["#D88CBC", "#9A4A94", "#54246A"], ["#FFE8F2", "#F4B4D4"], "1f338"],
    ["volcano", ["#8A5A68", "#4C2A46", "#200E24"], ["#E8B8A0", "#A86A70"], "1f525"],
])
    exports[`pluscalendar2/${theme}/rock`] = P.picture(700, 216, () => {
        P.shade(310, 182, 330, 30, 0.6);
        P.poly([44, 60, 96, 34, 520, 34, 578, 62, 606, 128, 588, 176, 470, 190, 310, 196, 150, 190, 34, 178, 14, 130], P.down(34, 196, body));
        for (const [facet, color, power] of [
            [[44, 60, 128, 78, 108, 140, 14, 130], "#FFFFFF", 0.13], [[128, 78, 300, 86, 272, 150, 108, 140], "#FFFFFF", 0.05],
            [[300, 86, 486, 78, 500, 144, 272, 150], "#0E0646", 0.1], [[486, 78, 578, 62, 606, 128, 500, 144], "#0E0646", 0.26],
            [[14, 130, 108, 140, 150, 190, 34, 178], "#0E0646", 0.16], [[108, 140, 272, 150, 310, 196, 150, 190], "#0E0646", 0.22],
            [[272, 150, 500, 144, 470, 190, 310, 196], "#0E0646", 0.32], [[500, 144, 606, 128, 588, 176, 470, 190], "#0E0646", 0.42],
        ])
            P.poly(facet, P.alpha(color, power));
        const flat = () => P.poly([44, 60, 96, 34, 520, 34, 578, 62, 486, 78, 300, 86, 128, 78], P.down(34, 86, top));
        P.inside(() => P.glow(310, 54, 240, 60, "#FFE896", 0.85), flat);
        P.kit(growth, 23, 109, 110, { shadow: 4 });
        P.kit(growth, 602, 120, 92, { shadow: 4, flip: true });
    }, { left: -40 });
