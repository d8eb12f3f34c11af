using Engine;
using PBProto;

namespace Sample.Server;

/// <summary>A player's character. When its deletion is requested, it still exists for a while and can be restored.</summary>
public sealed class Role(int id, PBMsgNewRoleRequest wish)
{
    private const int PlayerRace = 1;

    private static readonly TimeSpan s_timeToRecover = TimeSpan.FromMinutes(10);
    private static readonly DateTime s_start = DateTime.UtcNow.AddSeconds(-Time.RealSinceStart);

    /// <summary>When the computer's clock is put right, no character leaves sooner because of that.</summary>
    private static DateTime Now => s_start.AddSeconds(Time.RealSinceStart);

    public int Id => id;

    /// <summary>Each class has one weapon, whose number depends on the class.</summary>
    private int Weapon => 100 + wish.style;

    /// <summary>Swords use the element water, fans use wood.</summary>
    private EElementType Element => wish.occup_id == (int)EOccupationType.EOccupation_1 ? EElementType.EElement_Water : EElementType.EElement_Wood;

    public string Name => wish.role_name;

    public bool IsGone => Leaves <= Now;

    /// <summary>Data that the client stores with the character.</summary>
    public PBFrontData FrontData { get; set; } = new();

    /// <summary>Null for a character that has never been in the world.</summary>
    public Whereabouts? Whereabouts { get; set; }

    /// <summary>The request with which the character was created.</summary>
    public PBMsgNewRoleRequest Wish => wish;

    public DateTime Created { get; init; } = DateTime.UtcNow;

    /// <summary>The time when the character is deleted. Null unless its deletion was requested.</summary>
    public DateTime? Leaves { get; set; }

    private int SecondsLeft => Leaves is { } time ? Math.Max(1, (int)(time - Now).TotalSeconds) : 0;

    /// <summary>Returns body, hair and head of one of the sample's three appearances.</summary>
    public static PBRoleFashionShow Outfit(int look)
        => new() { show_data = { new() { id = 1001 + look }, new() { id = 2001 + look }, new() { id = 3001 + look % 2 } } };

    /// <summary>The first call marks the character for deletion, the second deletes it immediately. Returns the remaining seconds.</summary>
    public int Delete()
    {
        bool isMarked = Leaves != null;
        Leaves = Now + (isMarked ? TimeSpan.Zero : s_timeToRecover);
        return isMarked ? 0 : SecondsLeft;
    }

    public void Recover() => Leaves = null;

    public PBAccRole4Login Describe() => new()
    {
        role_id = id,
        role_name = Name,
        role_lv = 1,
        gender_id = wish.gender_id,
        occup_id = wish.occup_id,
        role_face = wish.role_face,
        style = wish.style,
        shenbing_id = Weapon,
        fashion_view = wish.fashion_view,
        time_before_delete = SecondsLeft,
        create_sec = (int)new DateTimeOffset(Created).ToUnixTimeSeconds(),
    };

    /// <summary>Returns the character's data as an entity in the world.</summary>
    public PBEntityData DescribeEntity()
    {
        PBEntityData data = DescribeLooks();
        data.view_prop.AddRange(WorldService.FullHealth(level: 1));
        return data;
    }

    private PBEntityData DescribeLooks() => new()
    {
        entity_id = id,
        entity_type = WorldEntity.PlayerKind,
        race_id = PlayerRace,
        can_select = true,
        scale = 1,
        fashion_view = wish.fashion_view,
        nick_name = Name,
        element = Element,
        role_main_data = new PBRoleMainData
        {
            role_id = id,
            role_name = Name,
            role_lv = 1,
            gender_type = (EGenderType)wish.gender_id,
            occup_type = (EOccupationType)wish.occup_id,
            role_face = wish.role_face,
            style = wish.style,
            shenbing_id = Weapon,
            connected = true,
        },
    };
}
