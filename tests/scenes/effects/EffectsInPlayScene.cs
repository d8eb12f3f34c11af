/*
 * Checks effects and sounds where they depend on a live world: on the screen, on the player and on
 * a second creature. Each step sets something off through a manager or a client event, waits until
 * its object is found in the scene, and then looks at where it hangs or how the picture changed.
 * The world has to be entered first, because the steps use User, Me and the server's world.
 * FollowACreature relies on the player being the only entity until it spawns another.
 */
using System.Collections;
using System.Numerics;
using Client.Entity;
using Client.Presentation;
using Client.UI;
using Engine;
using Engine.Rendering;
using Solen.Common.ClientEvent;

namespace Watched;

/// <summary>In the world: effects on the player, before the camera and on the screen, and sounds that follow a creature or a widget.</summary>
public sealed class EffectsInPlayScene : ClientScene
{
    private const int Training = 1003, Bandit = 2003, LevelUpSet = 4004, Petals = 4022, Bell = 4031, Click = 4010;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return OnTheScreen();
        yield return OnThePlayer();
        yield return FollowACreature();

        UIPlaySound.onPlayUISound?.Invoke(UIAudioType.click_btn);
        Watch.Check(PlayerOf(Click) != null, "a widget's kind of sound should play its record");

        var prompts = ScreenPromptManager.GetInstance();
        prompts.AddAttackCount(3);
        yield return Watch.Until(() => prompts.GetAttackCount() == 0, "the count of attacks should lapse");
    }

    /// <summary>
    /// Gives the first player in the scene that carries this record, or null when none does.
    /// </summary>
    private static SoundPlayer? PlayerOf(int sound) => SceneObject.FindComponents<SoundPlayer>().Find(player => player.audioConfID == sound);

    /// <summary>
    /// Finding the holder is not enough: it must have a particle system with live particles. A
    /// missing holder counts as no.
    /// </summary>
    private static bool Sparkles(SceneObject? holder) => holder?.GetComponentInChildren<ParticleSystem>() is { ParticleCount: > 0 };

    private IEnumerator OnTheScreen()
    {
        var touch = new Vector2(420, 480);
        // The same spot without the touch, for Glow to compare with.
        yield return Watch.Picture("before");
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ShowClickEffect, true, 0, touch.X, touch.Y);
        yield return Watch.Require(() => Sparkles(Find("ScreenFxPanel/click_effect")), "a touch should sparkle");
        yield return Watch.Seconds(0.1);
        yield return Watch.Picture("touch");
        Watch.Check(Glow("touch", touch) > Glow("before", touch) + 0.005f, "the sparkle should show under the finger");

        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ScreenUIEffect, true, 0, "ui_burst", false, false, 200, 100);
        yield return Watch.Require(() => Sparkles(Find("ScreenFxPanel/ui_effect")), "a screen effect should play");
        yield return Watch.Seconds(0.2);
        yield return Watch.Picture("burst");
        // The effect was asked for without a way to stop it here, so it has to finish and return
        // its holder by itself.
        yield return Watch.Until(() => SceneObject.FindComponents<UIScreenFxInfo>().Count == 0, "its holder should go back");
    }

    private float Glow(string name, Vector2 place)
    {
        const int Side = 80;
        var picture = Watch.Pictures[name];
        // Touches count upwards from the bottom and picture rows downwards from the top, so Y is
        // turned over. In a picture 720 high, a touch at (420, 480) gives a square of 80 from
        // (380, 200), with its middle at row 240.
        return picture.Average((int)place.X - Side / 2, picture.Height - (int)place.Y - Side / 2, Side, Side).R;
    }

    private IEnumerator OnThePlayer()
    {
        var attached = AttachedFxManager.GetInstance();
        // The ids are there at once, while the effects may still be loading; hence the wait for
        // particleObj below. A set can give several ids, and the first is the one examined.
        int[] ids = [attached.AddFxByAnimationID4EntityByID(LevelUpSet, User.entityID)![0], attached.AddFxByEffectID4EntityByID(Petals, User.entityID)];
        Watch.Check(PlayerOf(Bell) is { is3DSound: false }, "the set's bell should ring, and everywhere alike");
        yield return Watch.Require(() => ids.All(id => attached.GetAttachedFx(id)?.m_FxInstance?.particleObj != null), "both effects should load");
        Watch.Check(attached.GetAttachedFx(ids[0])!.m_FxInstance!.fxType == EFxType.EFx_User, "the player's effect should count as the player's");
        Watch.Check(attached.GetAttachedFx(ids[1])!.m_FxInstance!.rootTrans.Parent == Camera.Main!.Transform, "the petals should hang on the camera");
        yield return Watch.Seconds(0.8);
        yield return Watch.Picture("player");
    }

    private IEnumerator FollowACreature()
    {
        var sounds = SoundManager.GetInstance();
        Server.World.Spawn(Me.Scene!, Bandit, User.m_Pos + new Vector3(3, 0, 0));
        // Takes the first entity that isn't the player, so it finds the bandit only as long as no
        // one else is about.
        static BaseEntity? Other() => EntityManager.GetInstance().allEntity.Find(entity => entity != User);
        yield return Watch.Require(() => Other()?.entityDisplay?.ActorInstance != null, "the creature should come");
        yield return Settle();

        var creature = Other()!;
        long id = sounds.PlaySound(Bell, ownerEntity: creature);
        yield return Watch.Require(() => sounds.GetAudioSource(id) is { IsPlaying: true }, "the creature's sound should play");
        // The source is kept in a variable so that its parent can still be checked once the sound
        // is stopped.
        var source = sounds.GetAudioSource(id)!;
        // The same bell rang flat for the player; with an owner it must be fully spatial and move
        // with the creature.
        Watch.Check(source.SpatialBlend == 1 && source.Transform.IsBelow(creature.entityDisplay!.ActorInstance!.trans!), "it should hang below its model");
        sounds.StopSound(id);
        Watch.Check(source.Transform.Parent == sounds.rootTrans, "its player should come home");
    }
}
