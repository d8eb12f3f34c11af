/*
 * Numbers the states of a sound player; Free is 0 and so the value of an unset field.
 */
namespace Client.Presentation;

/// <summary>What a <see cref="SoundPlayer"/> is doing.</summary>
public enum ESoundPlayerStateType
{
    ESoundPlayerState_Free = 0,
    ESoundPlayerState_Waiting = 1,
    ESoundPlayerState_Playing = 2,
    ESoundPlayerState_Interval = 3,
    ESoundPlayerState_Pause = 4,
    ESoundPlayerState_SmoothPlay = 5,
    ESoundPlayerState_SmoothEnd = 6,
    ESoundPlayerState_DelayStop = 7,
}
