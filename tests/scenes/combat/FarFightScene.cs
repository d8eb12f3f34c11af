/*
 * Lets the client's auto fight loose on three boars for two spans of 60 seconds, the second after
 * SlowDown, and compares the health the boars lose. Steps sets the stage, runs Fight twice and
 * judges both results. Fight hands its sum to a callback because an iterator cannot return a
 * value.
 */
using System.Collections;
using Engine;
using PBProto;
using Sample.Server;
using static PBProto.EViewPropType;

namespace Watched;

/// <summary>
/// The player and its fox fight by themselves, near their server and far from it. Far away they strike nearly as often, and never ask for what the
/// server has to refuse.
/// </summary>
public sealed class FarFightScene : KindsScene
{
    private const int Boar = 2001, Fox = 1;
    /// <summary>
    /// Both the boars' starting health and the mark Damage counts from: a gauge at 999,400 means
    /// 600 lost.
    /// </summary>
    private const long Tireless = 1_000_000;
    private const int Seconds = 60;

    private readonly List<WorldEntity> _boars = [];

    private FightMessages Fights => Server.Module<FightMessages>();

    /// <summary>What the boars have lost.</summary>
    private long Damage => _boars.Sum(boar => Tireless - boar.Data.view_prop.Find(gauge => gauge.prop_type == EViewProp_CurHp)!.prop_value);

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return GoTo(50, 20);
        ShareClock();
        yield return Appear(SpawnPet(Me, new PBPetMainData { pet_sheet_id = Fox }).Id);
        for (int i = 0; i < 3; i++)
            _boars.Add(Server.World.Spawn(Me.Scene!, Boar, At(49 + i, 22.2f), MakeTireless));
        yield return Watch.Require(() => _boars.TrueForAll(boar => Body(boar.Id) is { m_MoveModule.m_GroundHeight: > 0 }), "the boars should stand there");

        User.StartAutoFight(fromManual: false);
        long near = 0, far = 0;
        yield return Fight(damage => near = damage);
        SlowDown(0.4, jitter: 0.3);
        yield return Fight(damage => far = damage);
        Log.Info($"Damage in a minute: {near} near the server, {far} far from it");
        // With 4000 near the server, more than 3000 is needed far from it. Without the first
        // condition, a fight that never began there would set no bar at all.
        Watch.Check(near > 0 && far > near * 0.75, $"it should strike as hard far from the server: {far}, not {near}");
        Watch.Check(Fights.Refused == 0, $"no cast should be refused, not {Fights.Refused}");
        yield return Watch.Picture("far");
    }

    private IEnumerator Fight(Action<long> tell)
    {
        // Damage is a running total that is not reset between spans, so each span subtracts what
        // was lost before it.
        long before = Damage;
        for (int i = 0; i < Seconds; i++)
        {
            yield return Watch.Seconds(1);
            Fights.Hurt(Me, -Tireless);
        }
        tell(Damage - before);
    }

    private static void MakeTireless(PBEntityData boar)
    {
        foreach (var gauge in boar.view_prop.Where(gauge => gauge.prop_type is EViewProp_CurHp or EViewProp_MaxHp))
            gauge.prop_value = Tireless;
    }
}
