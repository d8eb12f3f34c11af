/*
 * Fights an ogre from the first click to the player's return, with input and skills on the client
 * and the ogre's blows from the server. Steps sets StopsClock, so Until moves the server's world
 * on by the client's frame time while it waits for a condition. The stages share the ogre in _body
 * and build on one another: it must be chosen before it is fought, and felled before a second ogre
 * is brought in for the player's own fall.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Entity;
using Client.Presentation;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Engine.Window;
using Sample.Server;

namespace Watched;

/// <summary>
/// A newcomer with a fan chooses the ogre by a click, is stamped on, strikes back, fells it, falls, and wakes at the entrance. On the way a fight shows
/// all that its tables can ask for: marks, lines, buffs, elements, clips of the weapon and effects over the screen.
/// </summary>
public sealed class OgreScene : KindsScene
{
    private const int Ogre = 2004, Cleave = 103, Bolt = 111, FallingStar = 113, Stunned = 1, WindCaller = 2;
    private const float LongestWait = 30;

    private WorldEntity _body = null!;

    private static UseSkillModule Skills => User.useSkillModule!;

    /// <summary>
    /// Looked up by id at each use, so it may be used only while the client has a body for the
    /// ogre.
    /// </summary>
    private CharacterEntity Foe => Body(_body.Id)!;

    /// <summary>
    /// Searches the whole scene by effect name. A holder without a UIFxController yields null and
    /// does not match.
    /// </summary>
    private static bool IsOnScreen(string effect)
        => SceneObject.FindComponents<UIScreenFxInfo>().Exists(holder => holder.GetComponent<Client.UI.UIFxController>()?.m_FxName == effect);

    protected override IEnumerator Steps()
    {
        Server.Switches.StopsClock = true;
        yield return EnterWorld(Training, occupation: WindCaller);
        _body = Spawn(Ogre, User.position.X + 1, User.position.Z + 4);
        yield return Appear(_body.Id);
        yield return ChooseIt();
        yield return BeStampedOn();
        yield return StrikeBack();
        yield return FellItWhileItThreatens();
        yield return FallAndWake();
    }

    private IEnumerator ChooseIt()
    {
        Vector3 place = User.position;
        yield return Watch.Press(Camera.Main!.WorldToScreen(Foe.position + Vector3.UnitY * 2).XY());
        yield return Until(() => UserTargetMgr.GetInstance().mTargetId == _body.Id, "a click should choose the ogre");
        // Time for a mistaken walk to show: a click that also reached the ground would have moved
        // the player more than 0.1 by then.
        yield return Watch.Seconds(0.5);
        Watch.Check(Vector3.Distance(User.position, place) < 0.1f, "and not lead the player to the ground behind it");
    }

    private IEnumerator BeStampedOn()
    {
        Skills.UseSkillByID(Bolt, autoFight: false);
        yield return Until(() => EarlyWarningManager.GetInstance().warnings.Count > 0 && SkillLineMgr.GetInstance().GetLine(_body.Id)?.m_Fx != null,
            "the ogre should threaten");
        yield return Watch.Seconds(0.7);
        yield return Watch.Picture("1-threat");
        // Stun and shaking may come in different frames, and the shaking may be over before the
        // stun is seen, so each flag stays set once its event was noticed. The single & in the
        // condition evaluates both sides in each frame; with && the screen would not be looked at
        // until the stun had come.
        bool isStunned = false, isShown = false;
        yield return Until(() => (isStunned |= User.buffModule.HasBuff(Stunned)) & (isShown |= IsOnScreen("ui_shock")), "its stamp should stun the player and shake the screen");
        Watch.Check(User.propertyModule.currentHp < User.propertyModule.maxHp - 24, "fire should hurt the wood of the fan the more");
        yield return Watch.Seconds(0.2);
        yield return Watch.Picture("2-stamp");
        yield return Until(() => !User.buffModule.HasBuff(Stunned), "the stun should end");
    }

    private IEnumerator StrikeBack()
    {
        // The animator is sought under the weapon's own object, so the clip is proved to run on
        // the fan and not on the player's body.
        var fan = User.mWeaponData.weaponList[0].Owner.GetComponentInChildren<Animator>()!;
        Skills.UseSkillByID(Cleave, autoFight: false);
        yield return Until(() => fan.GetState(0).IsName("whirl"), "the fan should play its own clip");
        // The star is used only after this cast is over.
        yield return Until(() => !User.m_SkillModule.isCastingSkill, "the blow should end");

        Skills.UseSkillByID(FallingStar, autoFight: false);
        yield return Until(() => IsOnScreen("ui_burst"), "the star should shine over the screen");
        yield return Until(() => Foe.buffModule.HasBuff(Stunned), "it should stun the ogre");
        yield return Watch.Seconds(0.2);
        yield return Watch.Picture("3-star");
    }

    private IEnumerator FellItWhileItThreatens()
    {
        var warnings = EarlyWarningManager.GetInstance().warnings;
        // The ogre has to be felled while a mark lies there; otherwise an empty list after its
        // death would prove nothing.
        yield return Until(() => warnings.Count > 0, "the ogre should threaten again");
        Server.Module<FightMessages>().Hurt(_body, damage: 100000);
        yield return Until(() => Foe.m_IsShowDeath, "the ogre should fall");
        Watch.Check(warnings.Count == 0, "and threaten no more");
    }

    private IEnumerator FallAndWake()
    {
        var other = Spawn(Ogre, User.position.X, User.position.Z + 12);
        yield return Appear(other.Id);
        // Targeted without a click. This gives the player a target again, which standing up at the
        // entrance must clear.
        UserTargetMgr.GetInstance().SetTargetForUserEntity(other.Id);
        yield return Press("MainInterfacePanel/Buttons/Bag");
        yield return Until(() => IsThere("BagPanel/Window"), "the bag should open in a fight");
        Server.Module<FightMessages>().Hurt(Me, damage: 1000);
        yield return Until(() => User.m_IsShowDeath, "the player should fall");
        // The choice gets half a second to appear, since its absence right after the fall would
        // say nothing.
        yield return Watch.Seconds(0.5);
        Watch.Check(!IsThere("FallenPanel/Window"), "the choice should not lie over the bag");
        yield return Press("BagPanel/Window/Close");
        yield return Until(() => IsThere("FallenPanel/Window"), "the player should have a choice");
        yield return Watch.Picture("4-fallen");
        yield return Watch.Tap(Key.R);
        yield return Watch.Seconds(0.3);
        Watch.Check(!User.isRealRiding, "nobody who has fallen should mount");
        yield return Press("FallenPanel/Window/Entrance");
        yield return Until(() => !User.IsDead() && !IsThere("FallenPanel/Window"), "the player should stand up");
        var start = Me.Scene!.FindPoint(SceneLine.StartPoint)!;
        // The start point gives only x and z here, so the player's height is set to 0 as well and
        // the distance on the ground counts.
        Watch.Check(Vector3.Distance(User.position.WithY(0), new Vector3(start.x, 0, start.z)) < 1, $"at the entrance, not at {User.position}");
        // The body is checked too: a target lost because the ogre had vanished would not show that
        // the fight was dropped. A target id of 0 means none.
        Watch.Check(Body(other.Id) != null && UserTargetMgr.GetInstance().mTargetId == 0, "and no longer fight the ogre that is still in sight");
    }

    /// <summary>The server's clock goes with the client's.</summary>
    private IEnumerator Until(Func<bool> reached, string whatShouldBe)
    {
        bool isReached;
        // The condition is asked before the deadline, so one met in the last frame still counts.
        // Its answer is kept for the check below instead of being asked again, because a condition
        // may change its caller's flags.
        for (double end = Time.Now + LongestWait; !(isReached = reached()) && Time.Now < end;)
        {
            // The world moves first and its answers are let through next, so the client can handle
            // them in the coming frame, before the condition is asked again.
            Server.World.Advance(Time.Delta);
            LetServerAnswer();
            yield return null;
        }

        Watch.Check(isReached, whatShouldBe);
    }
}
