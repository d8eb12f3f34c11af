using System.Numerics;
using PBProto;
using Solen.Common.Config;

namespace Sample.Server;

/// <summary>The state of an entity in fights. Times are in seconds on the world's clock. Used by <see cref="FightMessages"/>.</summary>
internal sealed class Fighter(WorldEntity entity)
{
    public WorldEntity Entity => entity;

    /// <summary>The place where a monster was before the fight.</summary>
    public Vector3 Home { get; } = entity.Position;

    /// <summary>What a monster did before the fight, and continues to do afterwards.</summary>
    public Habit? Habit { get; } = entity.Habit;

    /// <summary>
    /// The players who have attacked a monster, in this order. The monster follows the first one. When that player is dead or gone, it follows the
    /// next.
    /// </summary>
    public List<Player> Foes { get; } = [];

    /// <summary>When the fight mode ends, unless there is another hit.</summary>
    public double PeaceAt { get; set; }

    /// <summary>When a dead player is revived automatically. 0 for a living one.</summary>
    public double RisesAt { get; set; }

    /// <summary>Until this time the monster can't move or attack.</summary>
    public double HeldUntil { get; set; }

    /// <summary>When a monster that can't reach its target goes home.</summary>
    public double GivesUpAt { get; set; }

    /// <summary>When a monster calculates a new path to its target.</summary>
    public double AimsAt { get; set; }

    /// <summary>The end of each buff, by the id of its row.</summary>
    public Dictionary<int, double> BuffEnds { get; } = [];

    /// <summary>The current skill. The hits of earlier ones no longer count.</summary>
    public Cast? Cast { get; set; }

    /// <summary>The player's skills by their slots in the skill bar.</summary>
    public SortedDictionary<int, int> Slots { get; } = [];

    public int Energy { get; set; }

    /// <summary>When each skill can be used again.</summary>
    public Dictionary<int, double> ReadyAt { get; } = [];

    /// <summary>For skills with a limited number of uses: how many are spent.</summary>
    public Dictionary<int, int> UsesSpent { get; } = [];

    public long Health
    {
        get => Gauge(EViewPropType.EViewProp_CurHp)?.prop_value ?? 0;
        set => Gauge(EViewPropType.EViewProp_CurHp)?.prop_value = Math.Clamp(value, 0, MostHealth);
    }

    public long MostHealth => Gauge(EViewPropType.EViewProp_MaxHp)?.prop_value ?? 0;

    private PBViewProp? Gauge(EViewPropType kind) => entity.Data.view_prop.Find(gauge => gauge.prop_type == kind);
}

/// <summary>A single use of a skill.</summary>
/// <param name="Angle">In radians, from the x axis towards the z axis.</param>
internal sealed record Cast(CfgSkillSheet Skill, WorldEntity? Target, Vector3 Place, float Angle)
{
    public Vector3 Place { get; set; } = Place;

    /// <summary>Where the caster stood when the skill began. A rush can be over before its hits.</summary>
    public Vector3 From { get; set; }

    /// <summary>True during the casting time.</summary>
    public bool IsSung { get; set; }
}
