using System.Numerics;

namespace Engine.Animation;

/// <summary>
/// Connects the tracks of a clip to the bones and values of one object. The index is -1 where the object has no such bone or value.
/// </summary>
internal sealed record ClipBinding(ClipTracks Tracks, int[] Bones, int[] Values)
{
    [ThreadStatic] private static KeyPlace[]? t_places;

    /// <summary>Writes the clip's values at a time into a pose.</summary>
    /// <param name="allowed">Which bones may be moved, by index; null for all.</param>
    public void Sample(float time, Pose into, bool[]? allowed)
    {
        if (t_places == null || t_places.Length < Tracks.Grids.Length)
            t_places = new KeyPlace[Tracks.Grids.Length + 8];
        var places = t_places;
        Tracks.Locate(time, places);

        var bones = into.Bones;
        for (int i = 0; i < Bones.Length; i++)
        {
            int index = Bones[i];
            if ((uint)index >= (uint)bones.Length || allowed != null && !allowed[index])
                continue;
            SampleBone(Tracks.Transforms[i], places, ref bones[index]);
        }

        var values = into.Values;
        for (int i = 0; i < Values.Length; i++)
            if ((uint)Values[i] < (uint)values.Length)
                values[Values[i]] = Tracks.Values[i].Curve.Evaluate(time);
    }

    private static void SampleBone(TransformTrack track, KeyPlace[] places, ref BonePose bone)
    {
        if (track.Rotation is { } rotation)
            bone.Rotation = Vector4.Normalize(rotation.At(places[rotation.Grid])).AsQuaternion();
        if (track.Position is { } position)
            bone.Position += (position.At(places[position.Grid]) - bone.Position) * track.PositionParts;
        if (track.Scale is { } scale)
            bone.Scale += (scale.At(places[scale.Grid]) - bone.Scale) * track.ScaleParts;
    }
}
