using System.Numerics;
using PBProto;
using Solen.Common.Config;

namespace Sample.Server;

/// <summary>What the server keeps of an entity's fight. Times are on the world's clock, in seconds. Owned by <see cref="FightMessages"/>.</summary>
internal sealed class Fighter(WorldEntity entity)
{
    public WorldEntity Entity => entity;

    /// <summary>Where a monster stood before the fight.</summary>
    public Vector3 Home { get; } = entity.Position;

    /// <summary>What a monster did before the fight.</summary>
    public Habit? Habit { get; } = entity.Habit;

    /// <summary>Who has struck a monster, in that order. It is after the first, and after the next one when that has fallen or gone.</summary>
    public List<Player> Foes { get; } = [];

    /// <summary>When the fight mode ends unless another blow falls.</summary>
    public double PeaceAt { get; set; }

    /// <summary>When a dead player stands up by itself; 0 for one that lives.</summary>
    public double RisesAt { get; set; }

    /// <summary>Until when a monster can do nothing.</summary>
    public double HeldUntil { get; set; }

    /// <summary>When a monster goes home that has not got at its foe until then.</summary>
    public double GivesUpAt { get; set; }

    /// <summary>When a monster looks for a new way to its foe.</summary>
    public double AimsAt { get; set; }

    /// <summary>When each buff ends, by its row.</summary>
    public Dictionary<int, double> BuffEnds { get; } = [];

    /// <summary>The latest cast; the blows of an earlier one fall no more.</summary>
    public Cast? Cast { get; set; }

    /// <summary>The skills of a player by their slots in the skill bar.</summary>
    public SortedDictionary<int, int> Slots { get; } = [];

    public int Energy { get; set; }

    /// <summary>By skill.</summary>
    public Dictionary<int, double> ReadyAt { get; } = [];

    /// <summary>By skill, for those that have only so many uses.</summary>
    public Dictionary<int, int> UsesSpent { get; } = [];

    public long Health
    {
        get => Gauge(EViewPropType.EViewProp_CurHp)?.prop_value ?? 0;
        set => Gauge(EViewPropType.EViewProp_CurHp)?.prop_value = Math.Clamp(value, 0, MostHealth);
    }

    public long MostHealth => Gauge(EViewPropType.EViewProp_MaxHp)?.prop_value ?? 0;

    private PBViewProp? Gauge(EViewPropType kind) => entity.Data.view_prop.Find(gauge => gauge.prop_type == kind);
}

/// <summary>One use of a skill.</summary>
/// <param name="Angle">Radians from the x axis towards the z axis.</param>
internal sealed record Cast(CfgSkillSheet Skill, WorldEntity? Target, Vector3 Place, float Angle)
{
    public Vector3 Place { get; set; } = Place;

    /// <summary>It has yet to be let go.</summary>
    public bool IsSung { get; set; }
}
