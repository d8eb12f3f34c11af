/*
 * Works out how far a clip carries its object between two playback times, read from the track
 * whose path is empty. Of cuts the time span at the ends of rounds, Between turns two sampled
 * places into one step, and Then chains the pieces in playing order. Mix blends two finished
 * steps, and no state is kept between calls.
 */
using System.Numerics;

namespace Engine.Animation;

/// <summary>How far and in which direction a clip moves its object during a step of time, relative to the object's direction before.</summary>
internal readonly record struct RootStep(Vector3 Move, Quaternion Turn)
{
    public static RootStep None => new(Vector3.Zero, Quaternion.Identity);

    /// <summary>
    /// The next move is relative to the direction after this step, so Turn is applied to it first.
    /// Swapping the two steps generally gives another result.
    /// </summary>
    public RootStep Then(in RootStep next) => new(Move + Vector3.Transform(next.Move, Turn), Turn * next.Turn);

    public static RootStep Mix(in RootStep a, in RootStep b, float part)
        => new(Vector3.Lerp(a.Move, b.Move, part), Quaternion.Slerp(a.Turn, b.Turn, part));

    /// <summary>The movement of a state since the last frame.</summary>
    public static RootStep Of(in StatePlayback state)
    {
        if (state.Clip is not { MovesRoot: true } clip || state.Time == state.TimeBefore)
            return None;
        var track = Array.Find(clip.Tracks.Transforms, static t => t.Path.Length == 0);
        if (track == null)
            return None;

        // Times count clip lengths, so the whole part is the round. From 0.9 to 2.2, the steps are
        // the rest of round 0, all of round 1 and the first 0.2 of round 2.
        double before = Math.Floor(state.TimeBefore), now = Math.Floor(state.Time);
        if (!clip.Loops || before == now)
            return Between(clip, track, state.ClipTime(state.TimeBefore), state.ClipTime(state.Time));

        var step = Between(clip, track, state.ClipTime(state.TimeBefore), clip.Length);
        for (double round = before + 1; round < now; round++)
            step = step.Then(Between(clip, track, 0, clip.Length));
        return step.Then(Between(clip, track, 0, state.ClipTime(state.Time)));
    }

    private static RootStep Between(AnimationClip clip, TransformTrack track, float from, float to)
    {
        var (start, startTurn) = PlaceAt(clip, track, from);
        var (end, endTurn) = PlaceAt(clip, track, to);
        // The conjugate is the inverse only for a unit quaternion, which PlaceAt ensures by
        // normalizing.
        var back = Quaternion.Conjugate(startTurn);
        return new RootStep(Vector3.Transform(end - start, back), back * endTurn);
    }

    private static (Vector3, Quaternion) PlaceAt(AnimationClip clip, TransformTrack track, float time)
    {
        var grids = clip.Tracks.Grids;
        var position = track.Position?.At(KeyPlace.Find(grids[track.Position.Grid], time)) ?? Vector4.Zero;
        var turn = track.Rotation?.At(KeyPlace.Find(grids[track.Rotation.Grid], time)) ?? Vector4.UnitW;
        return (position.AsVector3(), Vector4.Normalize(turn).AsQuaternion());
    }
}
