/*
 * Tests three steps behind the things shown over heads: HeadInfoManager picks a row of the table,
 * UIHeadNamePanel turns numbers into pieces of text, and HeadCanvas sets the size. Each test
 * stands alone, with its own table or client where it needs one.
 */
using System.Numerics;
using Client.UI;
using Engine;
using Engine.UI;

namespace Tests;

/// <summary>Which rule a battle text gets, what it says, and how large things over heads are.</summary>
public sealed class HeadInfoTests
{
    /// <summary>
    /// The first icon has an unreadable height, which becomes 0 while its offset still counts; the
    /// second has one part too few and is ignored whole. A special id needs a row of its own: 8
    /// finds none and does not fall back.
    /// </summary>
    private const string Rows = """
        ConfHeadInfoConfig {
          headInfo { damage_type: 1 target_type: 1 style: "own" icon: "a:drop:20:x:-3:4" }
          headInfo { damage_type: 1 special_id: 7 style: "special" icon: "a:drop:20:20:0" }
          headInfo { damage_type: 1 counter_type: 3 style: "any" }
        }
        """;

    [Theory]
    [InlineData(1, 1, 0, "own drop 20 0 -3")]
    [InlineData(1, 3, 0, "any  0 0 0")]
    [InlineData(1, 1, 7, "special  0 0 0")]
    [InlineData(1, 3, 8, null)]
    [InlineData(2, 1, 0, null)]
    public void TheFirstRowThatFitsGivesTheRule(int damageType, int target, int specialId, string? expected)
    {
        using var tables = new TableFixture("", ("head_info", Rows));
        var rule = HeadInfoManager.GetInstance().GetHeadInfo(damageType, src_type: 3, target, elementCounterType: 1, buffEffect: 0, specialId, headInfoType: 0);
        Assert.Equal(expected, rule == null ? null : $"{rule.m_Style} {rule.m_SpriteName} {rule.m_IconWidth} {rule.m_IconHeight} {rule.m_IconOffsetX}");
    }

    /// <summary>
    /// Damage alone, absorption alone and both together each have their own format. Each digit
    /// becomes a piece, while other characters stay together.
    /// </summary>
    [Theory]
    [InlineData(1204, 0, "Hit |1|,|2|0|4")]
    [InlineData(0, 50, "(|5|0|)")]
    [InlineData(7, 5, "7| - |5")]
    public void ATextTakesItsFormatAndIsCutAtDigits(long hurt, long absorb, string pieces)
    {
        var rule = new HeadBarInfo { m_DamageFormat = "{0} {1:N0}", m_AbsorbFormat = "({2})", m_DamageAbsorbFormat = "{1} - {2}" };
        Assert.Equal(pieces, string.Join('|', UIHeadNamePanel.GetShowTextList(rule, "Hit", hurt, absorb)));
    }

    [Fact]
    public void ThingsOverHeadsTakeTheScaleOfTheInterfaceAndStayInPlace()
    {
        using var client = new TestClient();
        var screen = RectTransform.New("screen").Owner;
        screen.AddComponent<Canvas>();
        var scale = screen.AddComponent<YuloCamera>();
        scale.m_OverlayCamScale = 0.5f;
        var root = HeadCanvas.New("root", sortingOrder: 1);
        var plate = RectTransform.New("plate", root);
        plate.Position = new Vector3(4, 2, 8);

        scale.m_OverlayCamScale = 0.25f;
        FrameLoop.RunFrame(0.02);
        Assert.Equal((0.25f, new Vector3(4, 2, 8)), (plate.LossyScale.X, plate.Position));
    }

    /// <summary>
    /// Up to 5 metres the scale is 0.25 per metre, from 20 on 0.2, which shrinks the picture by a
    /// fifth. Halfway, 12.5 * 0.2375 = 2.96875, so the change is not linear. The sign of the
    /// distance is ignored.
    /// </summary>
    [Theory]
    [InlineData(2, 0.5)]
    [InlineData(-5, 1.25)]
    [InlineData(12.5, 2.96875)]
    [InlineData(20, 4)]
    [InlineData(30, 6)]
    public void ThingsOverHeadsShrinkBetweenFiveAndTwentyMetres(float distance, double scale)
    {
        using var tables = new TableFixture();
        Assert.Equal(scale, HeadCanvas.ScaleAt(distance).X, tolerance: 1e-4);
    }
}
