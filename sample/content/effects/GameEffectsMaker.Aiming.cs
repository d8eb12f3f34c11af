using System.Numerics;
using Engine;
using Engine.Rendering;
using Tools.Builder;

namespace Sample.Content.Effects;

// The part for the marks on the ground while the player aims a skill. Each exists in two versions: for casting the skill and for cancelling it. They
// have the size 1 and are scaled by the game.
public sealed partial class GameEffectsMaker
{
    private const float Endless = -1;

    private void AimMarks(PackageDraft package, string look, Color color)
    {
        var range = new FxDraft(package, $"fx_{look}_range", Endless);
        range.Form(_ground, OverLand(range, "rim", _rim, color.WithAlpha(0.7f)), s_aboveGround / 4);

        var spot = new FxDraft(package, $"fx_{look}_spot", Endless);
        spot.Form(_ground, OverLand(spot, "disc", _disc, color), s_aboveGround);

        var lane = new FxDraft(package, $"fx_{look}_lane", Endless);
        var strip = lane.Form(_ground, lane.Paint("lane", _lane, color, shader: LaneShader), (s_aboveGround / 3).WithZ(0.5f));
        strip.Transform.LocalScale = new Vector3(0.14f, 1, 0.5f);
    }

    /// <summary>The marks are flat, but the ground isn't. So they are always drawn on top of it.</summary>
    private static Material OverLand(FxDraft fx, string name, Texture2D picture, Color color)
    {
        const float Always = 8;
        var paint = fx.Paint(name, picture, color, BlendMode.Alpha);
        paint.SetFloat("_DepthTest", Always);
        return paint;
    }
}
