// The booths and the poster of the features' tiles.
const P = require("paint");

// In the order of TeaserTile.Tone.
const TONES = ["#7A48E8", "#C93C8E", "#14A08C", "#2F7BE8", "#D99016", "#2C9E4E", "#E06A2A", "#B23FD8", "#C8344E"];

function awning(x, w, tone, stripe) {
    const count = 7, low = w / count, high = (w - 20) / count;
    for (const i of P.range(count)) {
        const color = i % 2 ? stripe : P.lighter(tone, 1.12);
        x.beginPath();
        x.moveTo(10 + i * high, 2);
        x.lineTo(10 + (i + 1) * high + 0.5, 2);
        x.lineTo((i + 1) * low, 17);
        x.bezierCurveTo((i + 1) * low, 30, i * low, 30, i * low, 17);
        x.closePath();
        P.fill(P.down(2, 28, [[0, P.darker(color, 1.3)], [0.52, P.lighter(color, 1.1)], [0.6, color], [1, P.darker(color, 1.25)]]));
    }
}

function booth(tone, locked) {
    return P.picture(144, 174, (x, w) => {
        const dark = P.darker(tone, 3);
        P.layer({ blur: 2, opacity: 0.55 }, () => P.box(4, 12, w - 8, 158, 16, "#0A0228"));
        P.box(2, 4, w - 4, 162, 16, P.down(4, 166, [P.lighter(tone, 1.4), P.mix("#150B48", tone, 0.62)]));
        P.box(3.5, 5.5, w - 7, 159, 15, P.down(4, 166, [tone, P.mix("#150B48", tone, 0.46)]));
        P.inside(() => {
            P.glow(w / 2, 68, 130, 100, P.lighter(tone, 1.35), locked ? 0.1 : 0.9);
            if (!locked) P.rays(w / 2, 72, 100, 12, "#FFFFFF", 0.22);
            P.glow(w / 2, 68, 76, 66, P.mix(tone, "#FFF8E0", 0.85), locked ? 0.1 : 0.9);
            P.rect(0, 18, w, 26, P.down(18, 44, [P.alpha("#0E0432", 0.45), P.alpha("#0E0432", 0)]));
            P.rect(0, 84, w, 90, P.down(84, 116, [P.alpha(dark, 0), P.alpha(dark, 0.82)]));
        });
        awning(x, w, tone, locked ? "#7F72C4" : "#FFF3E0");
    });
}

TONES.forEach((tone, i) => (exports[`teasers/booth ${i}`] = booth(tone, false)));
exports["teasers/booth locked"] = booth("#4A3A9C", true);

const foot = colors => P.picture(122, 24, (x, w, h) => P.box(0, 0, w, h, h / 2, P.down(0, h, colors)));
exports["teasers/foot"] = foot(["#0B0630", "#170E4C"]);
exports["teasers/foot ready"] = foot(["#17805C", "#0B6B49"]);

exports["teasers/poster light"] = P.picture(560, 174, (x, w, h) => {
    P.box(0, 0, w + 40, h, 21);
    P.inside(() => {
        P.rect(0, 0, w, h, P.across(0, w, [P.alpha("#E8407E", 0.9), P.alpha("#B030A8", 0.5), P.alpha("#8A2FC0", 0)]));
        P.glow(200, 96, 260, 170, "#FFC24A", 0.8);
        P.rays(200, 96, 350, 16, "#FFE9A0", 0.5);
        P.stacks([[66, 146, 8, 0], [112, 160, 3, 1], [338, 146, 7, 1], [292, 160, 3, 2]], 32);
    });
    P.sparkles([[38, 38, 9], [384, 34, 11]], "#FFF3D0");
});
