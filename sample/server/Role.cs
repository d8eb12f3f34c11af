using PBProto;

namespace Sample.Server;

/// <summary>A character that a player made. It stays for a while after its deletion was asked for, and may be taken back until then.</summary>
public sealed class Role(int id, PBMsgNewRoleRequest wish)
{
    private static readonly TimeSpan s_timeToRecover = TimeSpan.FromMinutes(10);

    private readonly DateTime _created = DateTime.UtcNow;
    private DateTime? _leaves;

    public int Id => id;

    public string Name => wish.role_name;

    public bool IsGone => _leaves <= DateTime.UtcNow;

    /// <summary>What the client wants kept with the role.</summary>
    public PBFrontData FrontData { get; set; } = new();

    public PBPosition Position { get; set; } = new() { x = 0, y = 0, z = 0 };

    public float Angle { get; set; }

    private int SecondsLeft => _leaves is { } time ? Math.Max(1, (int)(time - DateTime.UtcNow).TotalSeconds) : 0;

    /// <summary>The first time it is marked, the second time it goes at once. Gives the seconds it has left.</summary>
    public int Delete()
    {
        bool isMarked = _leaves != null;
        _leaves = DateTime.UtcNow + (isMarked ? TimeSpan.Zero : s_timeToRecover);
        return isMarked ? 0 : SecondsLeft;
    }

    public void Recover() => _leaves = null;

    public PBAccRole4Login Describe() => new()
    {
        role_id = id,
        role_name = Name,
        role_lv = 1,
        gender_id = wish.gender_id,
        occup_id = wish.occup_id,
        role_face = wish.role_face,
        style = wish.style,
        fashion_view = wish.fashion_view,
        time_before_delete = SecondsLeft,
        create_sec = (int)new DateTimeOffset(_created).ToUnixTimeSeconds(),
    };

    /// <summary>The role as it stands in the world.</summary>
    public PBEntityData DescribeEntity() => new()
    {
        entity_id = id,
        pos = Position,
        angle = Angle,
        speed = 5,
        fashion_view = wish.fashion_view,
        nick_name = Name,
        role_main_data = new PBRoleMainData
        {
            role_id = id,
            role_name = Name,
            role_lv = 1,
            gender_type = (EGenderType)wish.gender_id,
            occup_type = (EOccupationType)wish.occup_id,
            role_face = wish.role_face,
            style = wish.style,
            connected = true,
        },
    };
}
