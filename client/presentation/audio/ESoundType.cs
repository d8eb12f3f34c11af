namespace Client.Presentation;

/// <summary>What a sound is for. Music has its own switch and volume; all others share those of the sounds.</summary>
public enum ESoundType
{
    ESound_Normal = 0,
    ESound_Music = 1,
    ESound_UI = 2,
    ESound_Skill = 3,
    ESound_Talk = 4,
    ESound_Voice = 5,
}
