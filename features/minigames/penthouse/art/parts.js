const P = require("paint");

/** Rows of houses with lit windows, the nearer ones darker. */
function skyline(left, right, bottom, rows) {
    for (const { top, spread, color, lit, width = [19, 27] } of rows)
        for (let X = left; X < right; ) {
            const w = Math.round(P.rnd(...width)), Y = Math.round(top + P.rnd(-spread, spread * 0.9));
            P.rect(X, Y, w, bottom - Y, color);
            P.rect(X + 4, Y - 7, w - 8, 8, color);
            P.rect(X + w / 2 - 1, Y - 20, 2, 14, color);
            for (let a = X + 4; a < X + w - 5; a += 7)
                for (let b = Y + 8; b < bottom; b += 11)
                    if (P.rnd() < lit) P.rect(a, b, 3.4, 5, P.alpha("#FFD76A", P.rnd(0.6, 1)));
            X += w + 3;
        }
}

function chevrons(cx, top, bottom) {
    for (let y = top; y < bottom; y += 18) P.line([cx - 6, y + 8, cx, y, cx + 6, y + 8], "#AA7C4519", 2.2);
}

exports.skyline = skyline;
exports.chevrons = chevrons;
