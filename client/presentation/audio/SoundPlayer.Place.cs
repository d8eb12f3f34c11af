using System.Numerics;

namespace Client.Presentation;

// The position of the sound: none, a fixed position, or that of a moving model.
public sealed partial class SoundPlayer
{
    private bool m_BindEntity;
    private float m_CurVolumeRate = 1;

    /// <summary>Whether the sound depends on the distance to the listener. The sounds of the local player don't.</summary>
    public bool is3DSound => soundInfo is { soundType: ESoundType.ESound_Normal or ESoundType.ESound_Skill } info && info.m_OwnerEntity?.IsUser() != true;

    /// <summary>True when the sound should follow its owner, but the owner has been removed from the game.</summary>
    private bool IsOrphaned => is3DSound && soundInfo is { audioStickMode: 0, HasLostOwner: true };

    /// <summary>
    /// True for an endless sound whose owner is invisible to the player. The sound is muted then, because it would reveal where the owner is.
    /// </summary>
    private bool BetraysOwner => m_BindEntity && soundInfo is { m_PlayTimes: SoundInfo.Endless, m_OwnerEntity.IsVisible: false };

    public void SetSoundPlayInfo()
    {
        m_CurVolumeRate = 1;
        if (soundInfo is not { } info)
            return;
        if (is3DSound && info is { m_OwnerEntity: { } owner, HasLostOwner: false })
        {
            if (info.audioStickMode == 0)
            {
                Bind(info, owner);
                return;
            }
            info.m_PlayPos = owner.m_Pos;
        }

        bool hasPlace = is3DSound && !info.m_PlayPos.IsCloseTo(Vector3.Zero);
        Transform.Position = hasPlace ? info.m_PlayPos : Vector3.Zero;
        if (hasPlace)
            SetReach(info.cfgAudioSetInfo);
        else
            m_AudioSource.SpatialBlend = 0;
    }

    private void Bind(SoundInfo info, BaseEntity owner)
    {
        m_BindEntity = true;
        SetReach(info.cfgAudioSetInfo);
        if (info.cfgAudioSetInfo is { volume_rate: > 0 and <= 1 and var rate })
            m_CurVolumeRate = rate;

        // The sound is heard from here until the owner's model has been loaded.
        Transform.Position = owner.m_Pos;
        owner.AddAttachSound(this);
    }

    private void SetReach(CfgAudioSetInfo? set)
    {
        m_AudioSource.SpatialBlend = 1;
        m_AudioSource.MinDistance = set?.min_distance ?? SoundManager.GetInstance().def3DSoundMinDis;
        m_AudioSource.MaxDistance = set?.max_distance ?? SoundManager.GetInstance().def3DSoundMaxDis;
    }

    private void Unbind()
    {
        if (!m_BindEntity || IsDestroyed)
            return;
        m_BindEntity = m_AudioSource.Mute = false;
        soundInfo?.m_OwnerEntity?.RemoveAttachSound(this);
        Transform.SetParent(SoundManager.GetInstance().rootTrans, keepWorldPlace: false);
        Transform.ResetLocal();
    }
}
