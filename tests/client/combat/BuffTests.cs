/*
 * Checks that the buffs still present decide the pose, height, freedom to move and looks of a
 * victim, in whatever order others come and go. The fixture loads the rows below, and the
 * constructor gives one enemy its state machine. Add and Remove play the server's notices, and
 * time passes between them in game seconds. Some tests follow a fixed course; the two with seeds
 * keep their own list of active buffs and compare the victim with it after each step.
 */
using System.Numerics;
using Client.Combat;
using Client.Config;
using Client.Entity;
using Engine;
using static Client.Combat.EAniStateType;

namespace Tests;

/// <summary>Control effects that overlap on one victim and end in any order.</summary>
public sealed class BuffTests : IDisposable
{
    /// <summary>
    /// Row numbers of CfgBuffSheet below. They run from 1 to 5 without a gap, so that a random
    /// number can draw one of them.
    /// </summary>
    private const int Stun = 1, Freeze = 2, Throw = 3, Bind = 4, Smash = 5;

    /// <summary>
    /// Rows 11 to 16 carry their own number as weight and two looks, numbered ten times the row
    /// plus the count: row 12 with a count of 2 shows 122. The test of looks relies on both.
    /// </summary>
    private const string Rows = StateTests.Machine + """

        CfgBuffSheet 1 { buff_type: 4 buff_param { buff_param1: 1 } buff_show_afxid: 1 end_state: 5 }
        CfgBuffSheet 2 { buff_type: 4 buff_param { buff_param1: 13 } }
        CfgBuffSheet 3 { buff_type: 4 buff_param { buff_param1: 6 } buff_show_afxid: 3 }
        CfgBuffSheet 4 { buff_type: 4 buff_param { buff_param1: 2 } end_state: 5 }
        CfgBuffSheet 5 { buff_type: 4 buff_param { buff_param1: 12 } buff_show_afxid: 5 }
        ConfAnimationFxSet 1 { stateType: 65 }
        ConfAnimationFxSet 3 { stateType: 62 }
        ConfAnimationFxSet 5 { stateType: 64 }
        CfgBuffSheet 11 { buff_show_afxid_list: "111:112" show_afxid_weight: 11 }
        CfgBuffSheet 12 { buff_show_afxid_list: "121:122" show_afxid_weight: 12 }
        CfgBuffSheet 13 { buff_show_afxid_list: "131:132" show_afxid_weight: 13 }
        CfgBuffSheet 14 { buff_show_afxid_list: "141:142" show_afxid_weight: 14 }
        CfgBuffSheet 15 { buff_show_afxid_list: "151:152" show_afxid_weight: 15 }
        CfgBuffSheet 16 { buff_show_afxid_list: "161:162" show_afxid_weight: 16 }
        """;

    private readonly FightFixture _fixture = new(Rows);
    /// <summary>
    /// Created after the fixture, because fields are initialised in the order in which they stand.
    /// </summary>
    private readonly EntityFixture.Puppet _victim = FightFixture.AddEnemy(0, Vector3.UnitX);

    public BuffTests()
    {
        _victim.stateManager.InitStateInfo(ConfFSMUtils.GetConFsmInfo(1));
        FightFixture.Pass(0.1f);
    }

    private EAniStateType Pose => _victim.stateManager.curState;

    private float Height => _victim.stateManager.stateCommand.GetJiFeiHeight();

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// Notices count in milliseconds. The values of a throw are sent with every buff, also with
    /// those that lift nobody.
    /// </summary>
    private void Add(int id, int row, int seconds = 3)
        => _victim.buffModule.AddBuff(new BuffNotice(id, row, seconds * 1000, seconds * 1000)
        {
            JifeiHeight = 3,
            JifeiHeight2 = 4,
            JifeiTime = 500,
            JifeiUpTime = 500,
        });

    /// <summary>
    /// Lets a moment pass after the removal. Tests that need the state in the very same frame call
    /// RemoveBuff themselves.
    /// </summary>
    private void Remove(params int[] ids)
    {
        Array.ForEach(ids, _victim.buffModule.RemoveBuff);
        FightFixture.Pass(0.1f);
    }

    [Theory]
    [InlineData(Stun, Stun)]
    [InlineData(Stun, Freeze)]
    [InlineData(Bind, Stun)]
    [InlineData(Stun, Bind)]
    public void OneWhoIsStillStunnedDoesNotStandUpWhenAnotherControlEnds(int first, int second)
    {
        Add(1, first);
        Add(2, second);
        FightFixture.Pass(0.5f);
        // Whichever buff goes, a stun is left. The second call below names the removed one again,
        // which must do no harm.
        Remove(first == Stun ? 2 : 1);
        Assert.Equal((XuanYun, false), (Pose, _victim.buffModule.IsCanMove()));
        Remove(1, 2);
        Assert.Equal((ZhanLi, true), (Pose, _victim.buffModule.IsCanMove()));
    }

    [Fact]
    public void OnlyTheLastKnockUpLetsItsVictimFall()
    {
        Add(1, Throw);
        FightFixture.Pass(0.2f);
        Add(2, Throw);
        FightFixture.Pass(0.4f);
        // The first throw goes 0.4 seconds after the second began. If its end let the victim fall,
        // the height would no longer be above 2.
        Remove(1);
        Assert.True(Height > 2);
        // No frame runs between this and the check: the fall to 0 and the getting up have to come
        // at once.
        _victim.buffModule.RemoveBuff(2);
        Assert.Equal((0, GetHit_Up), (Height, Pose));
    }

    [Fact]
    public void OneWhoWasThrownUpWhileStunnedGoesOnBeingStunned()
    {
        Add(1, Stun, seconds: 9);
        FightFixture.Pass(0.1f);
        Add(2, Throw, seconds: 2);
        FightFixture.Pass(0.1f);
        Assert.Equal(GetHit_Fly, Pose);
        // With the 0.1 before it this makes 1.9 of the throw's 2 seconds, so the throw is ended by
        // its removal and not by its own time.
        FightFixture.Pass(1.8f);
        Remove(2);
        FightFixture.Pass(0.5f);
        Assert.Equal(XuanYun, Pose);
    }

    [Fact]
    public void OneWhoWasSmashedToTheGroundStaysThereWhenOnlyTheThrowEnds()
    {
        Add(1, Throw);
        FightFixture.Pass(0.4f);
        Add(2, Smash);
        FightFixture.Pass(0.1f);
        // The smash has already brought the victim down, so the end of the throw may not make it
        // get up; that is left to the end of the smash.
        _victim.buffModule.RemoveBuff(1);
        Assert.Equal((0, GetHit_Down), (Height, Pose));
        _victim.buffModule.RemoveBuff(2);
        Assert.Equal(GetHit_Up, Pose);

        // What was ended early has no part in the next throw.
        Add(3, Throw);
        Add(4, Bind);
        _victim.buffModule.RemoveBuff(4);
        Assert.Equal(GetHit_Fly, Pose);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void WhateverComesAndGoesTheRemainingOnesDecide(int seed)
    {
        var random = new Random(seed);
        List<(int Id, int Row)> active = [];
        for (int step = 1; step <= 60; step++)
        {
            // Two in five steps remove a buff if there is one. Otherwise one is added while there
            // are fewer than four, and with four the step only lets time pass.
            if (active.Count > 0 && random.Next(5) < 2)
            {
                var ended = active[random.Next(active.Count)];
                active.Remove(ended);
                Remove(ended.Id);
            }
            else if (active.Count < 4)
            {
                active.Add((step, random.Next(1, 6)));
                // The notice names 2 seconds, but the list keeps the buff until it is removed. The
                // checks therefore demand that a buff whose time is up still holds its victim.
                Add(step, active[^1].Row, seconds: 2);
            }
            FightFixture.Pass(random.Next(1, 12) * 0.1f);
            string held = string.Join(' ', active.Select(buff => buff.Row));
            Assert.True(Height == 0 || active.Exists(buff => buff.Row == Throw), $"step {step}, held by {held}: height {Height}");
            // A smash alone does not hold the victim, and with no buffs the condition is true as
            // well, so the victim is then free.
            Assert.True(_victim.buffModule.IsCanMove() == active.TrueForAll(buff => buff.Row == Smash), $"step {step}, held by {held}: free to move");
            if (step % 5 != 0)
                continue;

            // A throw has run its course by then.
            FightFixture.Pass(3);
            var expected = active.Exists(buff => buff.Row == Stun) ? XuanYun : ZhanLi;
            Assert.True(Pose == expected, $"step {step}, held by {held}: {Pose}");
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NoBuffIsWithoutItsLookWhileThereIsRoomForIt(int seed)
    {
        const int Places = 4;
        var random = new Random(seed);
        var buffs = _victim.m_BuffModule;
        List<(int Id, int Row, int Count)> active = [];
        for (int step = 1; step <= 200; step++)
        {
            // With n buffs active, 4 of n + 4 numbers are negative and add one. The list so grows
            // quickly at first and then hovers around a size that often exceeds the four places.
            int index = random.Next(-4, active.Count);
            if (index < 0)
            {
                active.Add((step, random.Next(11, 17), random.Next(1, 3)));
                Set(active[^1]);
            }
            else if (random.Next(3) == 0)
            {
                // Swaps a count of 1 for 2 and back. The notice goes out again under the same id,
                // so the buff changes its look without being removed.
                active[index] = active[index] with { Count = 3 - active[index].Count };
                Set(active[index]);
            }
            else
            {
                buffs.RemoveBuff(active[index].Id);
                active.RemoveAt(index);
            }

            // Buffs of the same row and count share one look and so take up one place.
            var looks = active.ToLookup(static buff => 10 * buff.Row + buff.Count);
            var shown = looks.Select(static look => look.Key).Where(look => buffs.FindBuffShowAfxInfo(look) != null).ToList();
            // As many looks as fit must be shown, and the heaviest row among them: 162 / 10 gives
            // row 16, whichever count it has. Which of the lighter ones are shown is left open.
            // Max throws on an empty list, so having no looks is tested first.
            Assert.True(shown.Count == Math.Min(looks.Count, Places) && (looks.Count == 0 || shown.Max() / 10 == looks.Max(static look => look.Key) / 10),
                $"step {step}: of {string.Join(' ', looks.Select(static look => look.Key))} there is {string.Join(' ', shown)}");
        }

        void Set((int Id, int Row, int Count) buff) => buffs.AddBuff(new BuffNotice(buff.Id, buff.Row, 9000, 9000) { Count = buff.Count });
    }
}
