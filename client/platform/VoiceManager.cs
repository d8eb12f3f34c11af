/*
 * Answers the question IsYouMi with a constant no.
 */
namespace Client.Platform;

/// <summary>Talks between players.</summary>
[Pending("platform")]
public sealed partial class VoiceManager : Singleton<VoiceManager>
{
    public bool IsYouMi() => false;
}
