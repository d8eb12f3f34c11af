using System.Numerics;
using Engine.Animation;

namespace Client.Cinema;

// From the records to a clip.
public sealed partial class BPPReader
{
    private const string Axes = "xyzw";

    /// <summary>Null when nothing was loaded.</summary>
    public AnimationClip? CreateTposeAnim_BPP()
    {
        if (!IsValid(this))
        {
            Log.Warning($"Create Tpose_Anim_BPP Failed!\n\t view_tfm_records:{view_tfm_records.Count}"
                + $"\n\t bpp_frame_cnt: {bpp_frame_cnt}\n\t bpp_bin_fps: {bpp_bin_fps}");
            return null;
        }

        // Paths begin below the captured model's own object.
        int prefix = (ModelAbove(BIP.EP.root) ?? ModelAbove(BIP.EP.r_thigh))?.tfm_name.Length + 1 ?? 0;
        List<ClipCurve> curves = [];
        foreach (var record in view_tfm_records.Skip(1))
        {
            string path = GetNamePath(record);
            if (path.Length > prefix)
                AddCurves(curves, path[prefix..], record);
        }
        var clip = new AnimationClip("tp.bpp") { FrameRate = bpp_bin_fps };
        clip.SetCurves(curves);
        return clip;
    }

    private TfmRec? ModelAbove(BIP.EP joint)
        => view_tfm_records.FindLast(record => record.bip_id == (int)joint) is { parent_id: not -1 } found ? GetRoot(found) : null;

    private void AddCurves(List<ClipCurve> curves, string path, TfmRec record)
    {
        var values = new Vector4[record.need_record_anim ? bpp_frame_cnt : 1];
        for (int frame = 0; frame < values.Length; frame++)
        {
            // Of the two signs of a rotation, the one that is the short way from the frame before.
            var rotation = GetLocalRot(frame, record.tfm_id).AsVector4();
            values[frame] = frame > 0 && Vector4.Dot(values[frame - 1], rotation) < 0 ? -rotation : rotation;
        }
        AddCurves(curves, path, "localRotation", values, axes: 4);

        // With a single position the bone keeps that of the model it plays on, whose limbs have lengths of their own.
        if (record.pos_list.Count < 2)
            return;
        for (int frame = 0; frame < values.Length; frame++)
            values[frame] = new Vector4(GetLocalPos(frame, record.tfm_id), 0);
        AddCurves(curves, path, "localPosition", values, axes: 3);
    }

    private void AddCurves(List<ClipCurve> curves, string path, string property, Vector4[] values, int axes)
    {
        var points = new (float Time, float Value)[values.Length];
        for (int axis = 0; axis < axes; axis++)
        {
            for (int frame = 0; frame < values.Length; frame++)
                points[frame] = (frame / bpp_bin_fps, values[frame][axis]);
            curves.Add(new ClipCurve(path, ClipCurve.Transform, $"{property}.{Axes[axis]}", Curve.Through(points)));
        }
    }
}
