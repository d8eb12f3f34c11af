/*
 * Ties sounds to a creature and checks what becomes of them when it leaves, is struck, is hidden
 * or loses an effect. The rows supply delayed, blow and endless sounds, and each test plays them
 * through SoundManager with the creature as owner. Delays and loading need time, so the tests pump
 * DoUpdate until the state they wait for is reached.
 */
using System.Numerics;
using Client.Entity;
using Client.Presentation;
using Engine;
using Engine.Audio;
using PBProto;

namespace Tests;

/// <summary>Sounds of a creature that leaves, or takes off the effect that they belong to.</summary>
public sealed class OwnedSoundTests : IDisposable
{
    private const int Creature = 5, Hum = 70;

    /// <summary>
    /// The sounds 21 and 22 differ only in their stick mode, and a play count of -1 makes a sound
    /// endless.
    /// </summary>
    private const string Rows = """
        ConfAudio 21 { audio_name: "wind"  audio_delay: 50 }
        ConfAudio 22 { audio_name: "wind"  audio_delay: 50  audioStickMode: 1 }
        ConfAudio 24 { audio_name: "wind"  audio_type: 3 }
        ConfAudio 25 { audio_name: "wind"  audio_type: 3  audio_delay: 200 }
        ConfAudio 26 { audio_name: "wind"  audio_type: 3  audio_playTimes: -1 }
        ConfAnimationFxSet 70 { effect_list { fx_Name: "glow"  fx_RepeatMode: 1 }  audioID_list { id: 23  audio_name: "wind"  audio_playTimes: -1 } }
        """;

    private static readonly Vector3 s_place = new(18, 0, 0);

    private readonly ContentPackage _package = new();
    private readonly EntityFixture _entities = new(Rows);
    private readonly EntityFixture.Puppet _creature;

    public OwnedSoundTests()
    {
        _package.Add("prefab/fx/glow", ContentPackage.Template("glow"));
        _package.Add("prefab/audio/wind", new AudioClip("wind", new float[44100], channels: 1, frequency: 44100));
        _package.Start();
        _creature = EntityFixture.Add(Creature, EEntityType.NPC, s_place);
    }

    private static SoundManager Sounds => SoundManager.GetInstance();

    public void Dispose()
    {
        _entities.Dispose();
        _package.Dispose();
    }

    /// <summary>
    /// The owner is removed within the delay of 50. Sound 21 is then dropped, while 22 plays in
    /// full 3D at the place where the owner stood.
    /// </summary>
    [Theory]
    [InlineData(21, false)]
    [InlineData(22, true)]
    public void WhatBeginsAfterItsOwnerHasLeftIsHeardWhereThatWasOrNotAtAll(int sound, bool isHeard)
    {
        long id = Sounds.PlaySound(sound, ownerEntity: _creature);
        // Fetched now, because the id may no longer lead to a source once the sound has been
        // dropped.
        var source = Sounds.GetAudioSource(id)!;
        EntityFixture.Entities.ClearEntity(Creature);
        EntityFixture.Add(Creature + 1, EEntityType.NPC);
        RunUntil(() =>
        {
            Sounds.DoUpdate(0);
            // Either outcome ends the wait, so a wrong one fails the assertion below instead of
            // running on.
            return source.IsPlaying || Sounds.GetAudioSource(id) == null;
        });
        Assert.Equal(isHeard, source.IsPlaying);
        if (isHeard)
            Assert.Equal((1, s_place), (source.SpatialBlend, source.Transform.Position));
    }

    /// <summary>
    /// Within one frame a blow sound is refused if its striker or its victim already has that
    /// sound. Wolf on a second victim and Bear on the first are refused, but Bear on the second is
    /// heard, since refused requests do not count.
    /// </summary>
    [Fact]
    public void ABlowThatMeetsSeveralSoundsOnceAndSoDoSeveralThatMeetOne()
    {
        const int Wolf = 1, Bear = 2, Blow = 24, SecondStroke = 25, Endless = 26;
        var neighbour = EntityFixture.Add(Creature + 1, EEntityType.NPC);
        Assert.True(IsHeard(_creature, Wolf));
        Assert.False(IsHeard(neighbour, Wolf));
        Assert.False(IsHeard(_creature, Bear));
        Assert.True(IsHeard(neighbour, Bear));
        // A different sound between the same two is not held back by the blow.
        Assert.True(IsHeard(_creature, Wolf, SecondStroke));
        Assert.True(IsHeard(_creature, Wolf, Endless));
        Assert.True(IsHeard(neighbour, Wolf, Endless), "each stops its own");
        // The limit lasts for one frame, so the first pair is heard again afterwards.
        FrameLoop.RunFrame(0.02);
        Assert.True(IsHeard(_creature, Wolf));

        static bool IsHeard(EntityFixture.Puppet victim, int striker, int sound = Blow)
            => Sounds.PlaySound(sound, ownerEntity: victim, srcEntityId: striker) != SoundManager.NoSound;
    }

    [Fact]
    public void AnEndlessSoundIsSilentWhileItsOwnerIsHidden()
    {
        long id = Sounds.PlaySound(26, ownerEntity: _creature);
        var source = Sounds.GetAudioSource(id)!;
        // Waits until the sound is really playing and audible, so that the mute seen next can only
        // come from hiding the owner.
        RunUntil(() => IsMuted(hidden: false) == false && source.IsPlaying);
        Assert.Equal((true, false), (IsMuted(hidden: true), IsMuted(hidden: false)));

        // Sets the visibility and then updates the manager, which carries it over to the source.
        bool IsMuted(bool hidden)
        {
            _creature.SetHidden(EHideReason.Rules, hidden);
            Sounds.DoUpdate(0);
            return source.Mute;
        }
    }

    [Fact]
    public void AnEndlessSoundEndsWithTheEffectThatItCameWith()
    {
        _creature.AddAttachFx(Hum);
        // Hiding and restoring the effect must not start its endless sound a second time, hence
        // exactly one busy player afterwards.
        _creature.HideAllAttachFx();
        _creature.RevertAllAttachFx();
        Assert.Single(Playing());
        // The sound has no end of its own, so removing its effect has to stop it at once, without
        // an update in between.
        _creature.RemoveAttachFxByID(Hum);
        Assert.Empty(Playing());

        static List<SoundPlayer> Playing() => SceneObject.FindComponents<SoundPlayer>().FindAll(static player => !player.IsFree);
    }
}
