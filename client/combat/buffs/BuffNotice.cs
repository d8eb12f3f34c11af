using PBProto;

namespace Client.Combat;

/// <summary>What the server says about a buff that comes or changes. Times are milliseconds.</summary>
public readonly record struct BuffNotice(int BuffID, int SheetID, long RemainTime, long AllTime, int Count = 1, bool IsActive = true, int ActorID = 0,
    int CampId = 0, int InactiveType = 0)
{
    /// <summary>How high a knock-up lifts from the ground.</summary>
    public float JifeiHeight { get; init; }

    /// <summary>How high it lifts one who is in the air already.</summary>
    public float JifeiHeight2 { get; init; }

    public int JifeiTime { get; init; }

    public int JifeiUpTime { get; init; }

    public static BuffNotice Of(PBEntityBuff buff)
        => new(buff.identify_id, buff.buff_id, buff.end_time, buff.all_time, buff.buff_num, buff.active_flag, buff.src_id, buff.camp_id, buff.inactive_type);

    public PBEntityBuff ToRecord() => new()
    {
        identify_id = BuffID,
        buff_id = SheetID,
        end_time = RemainTime,
        all_time = AllTime,
        buff_num = Count,
        active_flag = IsActive,
        src_id = ActorID,
        camp_id = CampId,
        inactive_type = InactiveType,
    };
}
