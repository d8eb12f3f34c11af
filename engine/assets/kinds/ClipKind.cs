using Engine.Animation;

namespace Engine.Assets;

internal sealed class ClipKind : AssetKind<AnimationClip>
{
    // The latest allowed key time in seconds. Curves of rotations are divided into small steps, so a damaged time could cause a huge number of them.
    private const float LongestTime = 3600;

    public override string Name => "clip";

    protected override void Write(AnimationClip asset, AssetWriter to)
    {
        to.Write(asset.Length);
        to.Write(asset.FrameRate);
        to.Write(asset.Loops);
        to.Write(asset.MovesRoot);
        to.Write(asset.Curves.Count);
        foreach (var curve in asset.Curves)
        {
            to.WriteName(curve.Path);
            to.WriteName(curve.Component);
            to.WriteName(curve.Property);
            to.Write(curve.Curve);
        }
        to.Write(asset.Events.Count);
        foreach (var e in asset.Events)
        {
            to.Write(e.Time);
            to.WriteName(e.Method);
            to.Write(e.Argument);
        }
    }

    protected override AnimationClip Read(AssetReader from)
    {
        var clip = new AnimationClip { Length = from.ReadFloat(), FrameRate = from.ReadFloat(), Loops = from.ReadBool(), MovesRoot = from.ReadBool() };
        var curves = new ClipCurve[from.ReadCount(5)];
        for (int i = 0; i < curves.Length; i++)
        {
            curves[i] = new ClipCurve(from.ReadName(), from.ReadName(), from.ReadName(), from.ReadCurve());
            foreach (var key in curves[i].Curve.Keys)
                if (!(MathF.Abs(key.Time) <= LongestTime))
                    throw new BrokenDataException($"a clip has a key at {key.Time} seconds");
        }
        clip.SetCurves(curves);
        for (int left = from.ReadCount(6); left > 0; left--)
            clip.AddEvent(new ClipEvent(from.ReadFloat(), from.ReadName(), from.ReadArgument()));

        // Prepares the curves for playing. This takes some time, so it is done here and not in the frame in which the clip is first played.
        _ = clip.Tracks;
        return clip;
    }
}
