/*
 * Checks YuloMath's index, angle, digit, spring and rectangle helpers against numbers worked out
 * by hand; the tests share no state, so their order does not matter.
 */
using System.Numerics;
using Client.UI;
using Engine;

namespace Tests;

public sealed class YuloMathTests
{
    [Fact]
    public void NumbersWrapAndTurnIntoDigits()
    {
        Assert.Equal((3, 1, 0, 3), (YuloMath.RepeatIndex(-1, 4), YuloMath.RepeatIndex(9, 4), YuloMath.RepeatIndex(5, 0), YuloMath.ClampIndex(7, 4)));
        // Both ends of the range stand: 540 becomes 180, while -180 is left as it is.
        Assert.Equal((180f, -180f, -90f), (YuloMath.WrapAngle(540), YuloMath.WrapAngle(-180), YuloMath.WrapAngle(270)));
        Assert.Equal((15, 15, 11), (YuloMath.HexToDecimal('g'), YuloMath.HexToDecimal('f'), YuloMath.HexToDecimal('b')));
        // Eight digits get a space before their group, three do not.
        Assert.Equal(("FFFFFF", "101", " 00000101"), (YuloMath.DecimalToHex24(-1), YuloMath.IntToBinary(5, 3), YuloMath.IntToBinary(5, 8)));
        Assert.Equal(34, YuloMath.AdjustByDPI(33));

        // The literal is above int.MaxValue, hence unchecked; its four bytes differ, so a swapped
        // channel would show.
        const int packed = unchecked((int)0xff8001c0);
        Assert.Equal(packed, YuloMath.ColorToInt(YuloMath.IntToColor(packed)));
    }

    [Fact]
    public void SpringsDoNotDependOnTheFrames()
    {
        Assert.Equal(1, YuloMath.SpringLerp(1000, 0.016f));
        float inOne = YuloMath.SpringLerp(0, 10, 9, 0.1f), inTwo = YuloMath.SpringLerp(YuloMath.SpringLerp(0, 10, 9, 0.05f), 10, 9, 0.05f);
        Assert.Equal(inOne, inTwo, 0.001);

        var free = new Vector2(3, 0);
        // Without damping the speed stays 3 and the offset is 3 * 60 * 0.1 = 18.
        Assert.Equal(18, YuloMath.SpringDampen(ref free, 0, 0.1f).X, 0.01);
        Assert.Equal(3, free.X);
        var slowed = new Vector2(3, 0);
        Assert.InRange(YuloMath.SpringDampen(ref slowed, 9, 0.1f).X, 10, 13);
        Assert.InRange(slowed.X, 1.1f, 1.3f);
    }

    [Fact]
    public void DistancesAndRectangles()
    {
        Vector2[] square = [new(0, 0), new(0, 10), new(10, 10), new(10, 0)];
        // (13, 14) lies 3 and 4 beyond the corner (10, 10), hence 5.
        Assert.Equal((0f, 5f), (YuloMath.DistanceToRectangle(square, new(4, 4)), YuloMath.DistanceToRectangle(square, new(13, 14))));
        // The y axis is turned over: 1 - (10 + 20) / 100 = 0.7.
        Assert.Equal(new Rect(0.1f, 0.7f, 0.2f, 0.2f), Rounded(YuloMath.ConvertToTexCoords(new Rect(10, 10, 20, 20), 100, 100)));
        Assert.Equal(new Vector2(5, -2), YuloMath.ConstrainRect(new(-5, 2), new(5, 12), new(0, 0), new(20, 10)));
    }

    private static Rect Rounded(Rect rect) => new(MathF.Round(rect.X, 4), MathF.Round(rect.Y, 4), MathF.Round(rect.Width, 4), MathF.Round(rect.Height, 4));
}
