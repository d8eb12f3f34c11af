/*
 * Answers false to IsPlayingCutscene for either isReally, reading no state.
 */
namespace Client.Cinema;

public sealed partial class CinemaManager
{
    public bool IsPlayingCutscene(bool isReally = false) => false;
}
