/*
 * Offers entry points marked Pending that do nothing: PlayCutscene answers false, and the
 * callbacks passed in are not called.
 */
namespace Client.Cinema;

public sealed partial class CinemaManager
{
    [Pending("cinema/cutscenes")] public bool PlayCutscene(int id, Action? cutsceneStart, Action? cutsceneStaPlay, Action? cutsceneFinished) => false;
    [Pending("cinema/cutscenes")] public void PreloadCutscene(int id) { }

    [Pending("cinema/cutscenes")] public void PlayCinemaNotice(int id, string param, Action? cutsceneFinished) { }
}
