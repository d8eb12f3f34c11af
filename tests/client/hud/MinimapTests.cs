/*
 * Checks how world places become places on the minimap, for the map sliding under the player and
 * for a marker on it. Both must follow a change of scale even when the place passed in is the same
 * as before.
 */
using System.Numerics;
using Client.UI;
using Engine.UI;

namespace Tests;

public sealed class MinimapTests
{
    /// <summary>
    /// The player lies at (60 - 10) * 2 = 100 on the map, and half the mask is 50, so the map moves
    /// to -50. The result is held between 0 and 100 - 400 = -300, so that no edge enters the mask.
    /// </summary>
    [Theory]
    [InlineData(60, 110, -50, -150)]
    [InlineData(15, 12, 0, 0)]
    [InlineData(500, 200, -300, -300)]
    public void TheMapKeepsThePlayerInTheMiddleAsFarAsItReaches(float x, float z, float mapX, float mapY)
    {
        using var client = new TestClient();
        (UIHudMapPanel.s_MapScallingWidth, UIHudMapPanel.s_MapScallingHeight) = (2, 2);
        (UIHudMapPanel.s_MapOffsetWidth, UIHudMapPanel.s_MapOffsetHeight) = (10, 10);
        var mask = RectTransform.New("mask");
        mask.Owner.SetActive(false);
        var map = RectTransform.New("map", mask);
        (mask.SizeDelta, map.SizeDelta) = (new Vector2(100), new Vector2(400));
        var minimap = mask.Owner.AddComponent<UIHudMapPanel>();
        (minimap.m_MaskBgRectTrans, minimap.m_MapRectTrans) = (mask, map);
        mask.Owner.SetActive(true);

        // Zoomed in under a player who stands still.
        map.LocalScale = new Vector3(0.5f);
        minimap.UpdatePosition(new Vector3(x, 5, z));
        map.LocalScale = Vector3.One;
        minimap.UpdatePosition(new Vector3(x, 5, z));

        Assert.Equal(new Vector3(mapX, mapY, 0), map.LocalPosition);
    }

    [Fact]
    public void AMarkerThatStandsStillFollowsAChangeOfTheMap()
    {
        using var client = new TestClient();
        var marker = RectTransform.New("marker").Owner.AddComponent<UIMapInfoUpdate>();
        var place = new Vector3(30, 5, 40);
        marker.UpdatePosition(place);
        Assert.Equal(new Vector3(30, 40, 0), marker.Transform.LocalPosition);
        // Only the width is rescaled, so x doubles and y, taken from z, stays.
        UIHudMapPanel.s_MapScallingWidth = 2;
        marker.UpdatePosition(place);
        Assert.Equal(new Vector3(60, 40, 0), marker.Transform.LocalPosition);
    }
}
