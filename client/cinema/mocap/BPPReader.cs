/*
 * Parses a binary motion file into view_tfm_records, from which CreateTposeAnim_BPP builds a clip.
 * LoadBppBin checks the header, then ReadContent reads the twists and each record, and Expand
 * turns sparse keys into one value per frame. Broken rules throw through Require; LoadBppBin
 * catches that, drops what was read and returns false. The clip code relies on the checks made
 * here: a positive frame rate, filled tracks after the first record, and parents without a ring.
 */
using System.Numerics;

namespace Client.Cinema;

/// <summary>Reads a motion-capture file into one record for each transform, with a value for every frame, and makes a clip of them.</summary>
public sealed partial class BPPReader
{
    /// <summary>The local movement of one transform. Parents are indices among the records, −1 for none.</summary>
    public sealed class TfmRec
    {
        public string tfm_name = "";
        public int tfm_id = -1, parent_id = -1, twist_pid = -1, bip_id = -1;
        /// <summary>
        /// True when either track has more than one value; otherwise the clip gets a single key for
        /// this transform.
        /// </summary>
        public bool need_record_anim;
        public List<Vector3> pos_list = [], wpos_list = [];
        public List<Quaternion> rot_list = [];
        public Vector3 local_scale = Vector3.One;
    }

    public const int Magic = 0x20199ba1, Version = 1, NoFrameIds = -1;

    // The fewest bytes that each takes in a file.
    private const int TwistBytes = 8, RecordBytes = 29, RotationBytes = 1, PositionBytes = 12;

    // A few bytes of frame ids can ask for any amount of memory. This is ten minutes of a hundred bones.
    private const int MostPoses = 2_000_000, MostRecords = 1024;

    /// <summary>
    /// A record's place in this list is its tfm_id, and parent_id and the frame getters index by
    /// it, so the order must not change.
    /// </summary>
    public List<TfmRec> view_tfm_records = [];
    /// <summary>
    /// The length of the longest track; shorter ones repeat through Wrapped.
    /// </summary>
    public int bpp_frame_cnt;
    public float bpp_bin_fps = 30;
    public int reduce_fps = 1;

    public static bool IsValid(BPPReader? reader) => reader is { bpp_frame_cnt: > 0, view_tfm_records.Count: > 0 };

    public static bool NeedRecord(bool only_record_bip, bool need_record_anim, int bip_id) => need_record_anim && (!only_record_bip || bip_id >= 0);

    public void ClearAll() => (view_tfm_records, bpp_frame_cnt) = ([], 0);

    /// <summary>False, and no records, for a file of another kind or a damaged one.</summary>
    public bool LoadBppBin(byte[] bytes)
    {
        // Comes before the header check, so a file of another kind does not leave the last file's
        // records behind.
        ClearAll();
        using var file = new BinaryReader(new MemoryStream(bytes));
        try
        {
            if (file.ReadInt32() != Magic || file.ReadInt32() != Version)
                return false;
            ReadContent(file);
            return true;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or FormatException)
        {
            Log.Warning($"A motion file is damaged: {exception.Message}");
            // ReadContent adds records as it goes, so a fault midway leaves some of them here.
            ClearAll();
            return false;
        }
    }

    /// <summary>
    /// Frames wrap round: frame 7 of a track of 5 gives entry 2, and a single value holds for every
    /// frame. An empty track would divide by zero; only record 0 may have one, and the clip skips
    /// that record.
    /// </summary>
    public Quaternion GetLocalRot(int frame, int record) => Wrapped(view_tfm_records[record].rot_list, frame);

    public Vector3 GetLocalPos(int frame, int record) => Wrapped(view_tfm_records[record].pos_list, frame);

    public TfmRec GetRoot(TfmRec record) => Lineage(record).Last();

    public string GetNamePath(TfmRec record) => string.Join('/', Lineage(record).Reverse().Select(static step => step.tfm_name));

    public static List<Quaternion> ExpandReducedFrameData(List<Quaternion> keys, List<ushort> frameIds)
        => Expand(keys, frameIds, static (from, to, t) => EM.QuatNorm(Rotations.Lerp(EM.QuatNorm(from), EM.QuatNorm(to), t)));

    public static List<Vector3> ExpandReducedFrameData(List<Vector3> keys, List<ushort> frameIds) => Expand(keys, frameIds, Vector3.Lerp);

    /// <summary>
    /// Needs one frame id per key. Ids 0, 3, 5 give six frames: the first key, two mixes, the
    /// second key at 3, one mix, and the third at 5.
    /// </summary>
    private static List<T> Expand<T>(List<T> keys, List<ushort> frameIds, Func<T, T, float, T> mix)
    {
        // Without ids the keys already stand for one frame each, and a single key is a constant;
        // the same list is returned.
        if (frameIds.Count == 0 || keys.Count < 2)
            return keys;
        // The first key lands on frame 0 whatever its id, as only differences between ids count.
        // Mixing it with itself passes it through the same normalising as the others.
        List<T> frames = [mix(keys[0], keys[0], 0)];
        for (int key = 1; key < keys.Count; key++)
        {
            // If an id does not rise, steps is zero or less and no frame is added for that key,
            // but the next mix still starts from it.
            int steps = frameIds[key] - frameIds[key - 1];
            Require(frames.Count + steps <= MostPoses, "a track is too long");
            for (int step = 1; step <= steps; step++)
                frames.Add(mix(keys[key - 1], keys[key], (float)step / steps));
        }
        return frames;
    }

    private void ReadContent(BinaryReader file)
    {
        float fps = file.ReadSingle();
        // Refuses zero, negative, infinite and NaN rates, because the clip divides frame numbers
        // by this value.
        Require(float.IsNormal(fps) && fps > 0, "it has no frame rate");
        bpp_bin_fps = fps;
        // The value is not kept, but it must be read to reach the next field.
        file.ReadInt32();
        bool hasFrameIds = file.ReadInt32() != NoFrameIds;
        // Twists precede the records in the file, so they wait here until the records they name
        // exist.
        var twists = ReadList(file, ReadCount(file, TwistBytes), static from => (Record: from.ReadInt32(), Parent: from.ReadInt32()));

        int count = ReadCount(file, RecordBytes);
        Require(count <= MostRecords, "it has too many transforms");
        for (int i = 0; i < count; i++)
        {
            var record = ReadRecord(file, i, hasFrameIds);
            view_tfm_records.Add(record);
            bpp_frame_cnt = Math.Max(bpp_frame_cnt, Math.Max(record.rot_list.Count, record.pos_list.Count));
            // Checked after each record against the full count, so a long track stops the load
            // early: 100 transforms may have 20,000 frames.
            Require((long)bpp_frame_cnt * count <= MostPoses, "it has too many frames");
        }
        foreach (var (record, parent) in twists)
        {
            // The cast turns negative numbers into huge ones, so one comparison covers both ends.
            Require((uint)record < count, "a twist names no transform");
            view_tfm_records[record].twist_pid = parent;
        }
        // A chain without a ring has at most count members, so one more proves a repeat. GetRoot
        // and GetNamePath would never finish on a ring. It runs last because a parent may come
        // after its child.
        Require(view_tfm_records.TrueForAll(record => !Lineage(record).Skip(count).Any()), "its parents form a ring");
    }

    private static TfmRec ReadRecord(BinaryReader file, int id, bool hasFrameIds)
    {
        // The initialisers run in written order, which is the order of the fields in the file.
        var record = new TfmRec { tfm_id = id, tfm_name = file.ReadString(), parent_id = file.ReadInt32(), bip_id = file.ReadInt32() };
        record.local_scale = ReadVector(file);

        var frameIds = ReadFrameIds(file, RotationBytes, hasFrameIds, out int count);
        record.rot_list = ExpandReducedFrameData(ReadList(file, count, EM.ReadCompressedRotation), frameIds);
        frameIds = ReadFrameIds(file, PositionBytes, hasFrameIds, out count);
        record.pos_list = ExpandReducedFrameData(ReadList(file, count, ReadVector), frameIds);

        // The first record stands for the model itself and is never played.
        Require(id == 0 || (record.rot_list.Count > 0 && record.pos_list.Count > 0), "a track is empty");
        record.need_record_anim = record.rot_list.Count > 1 || record.pos_list.Count > 1;
        return record;
    }

    private static List<ushort> ReadFrameIds(BinaryReader file, int bytesOfKey, bool hasFrameIds, out int count)
    {
        count = ReadCount(file, bytesOfKey);
        // The ids lie between the count and the keys; an empty list tells Expand that there are
        // none.
        return ReadList(file, hasFrameIds ? count : 0, static from => from.ReadUInt16());
    }

    private static int ReadCount(BinaryReader file, int bytesOfEach)
    {
        int count = file.ReadInt32();
        // Compares with the bytes left before anything is read, in long so that the product cannot
        // overflow. With 100 bytes left, at most 8 positions of 12 bytes pass.
        Require(count >= 0 && (long)count * bytesOfEach <= file.BaseStream.Length - file.BaseStream.Position, "a count is beyond its length");
        return count;
    }

    private static List<T> ReadList<T>(BinaryReader file, int count, Func<BinaryReader, T> read) => [.. Enumerable.Range(0, count).Select(_ => read(file))];

    private static Vector3 ReadVector(BinaryReader file)
    {
        var vector = new Vector3(file.ReadSingle(), file.ReadSingle(), file.ReadSingle());
        Require(vector.IsFinite(), "a vector holds no numbers");
        return vector;
    }

    private static void Require(bool holds, string fault)
    {
        if (!holds)
            throw new InvalidDataException(fault);
    }

    private static T Wrapped<T>(List<T> track, int frame) => track[frame % track.Count];

    /// <summary>The record and its ancestors, upwards.</summary>
    private IEnumerable<TfmRec> Lineage(TfmRec record)
    {
        yield return record;
        // The unsigned comparison ends the climb at −1 and at any parent outside the list.
        while ((uint)record.parent_id < view_tfm_records.Count)
            yield return record = view_tfm_records[record.parent_id];
    }
}
