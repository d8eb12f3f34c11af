/*
 * Brings the client into a scene of the sample game for other benchmarks to populate and run. The
 * constructor opens the window, starts the client, waits for the login state, enters the game
 * state directly and adds the player before it loads the scene. After that, callers add entities
 * with Add and advance time with RunFrame, RunFor or RunUntil. Dispose quits the frame loop before
 * it disposes the game.
 */
using System.Numerics;
using Client.Core;
using Client.Entity;
using Client.Scene;
using Engine;
using Engine.Rendering;
using Engine.Window;
using PBProto;
using Watched;

namespace Bench;

/// <summary>
/// The running client in a scene of the sample game, without a login and without drawing. What stands in the scene comes from the benchmark,
/// not from the server.
/// </summary>
internal sealed class SceneGame : IDisposable
{
    public const int UserId = 1;

    private const double FrameSeconds = 1 / 60.0;
    private const double LongestWait = 90;

    private readonly SampleGame _game;

    /// <summary>Returns when the player stands in the scene.</summary>
    public SceneGame(int scene, Vector3 place)
    {
        GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        _game = new SampleGame();
        _game.StartClient();
        Drawing.IsOn = false;
        // The state alone is not enough: the loading panel has to be gone too before the next
        // state is entered.
        RunUntil(() => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Login && !UILoadingPanel.s_IsLoading);
        ClientStateMgr.GetInstance().EnterState(EGameStateType.Game);
        Add(UserId, EEntityType.User, place);
        GameSceneManager.GetInstance().LoadScene(scene, place);
        RunUntil(() => !UILoadingPanel.s_IsLoading);
        EntityVisibilityManager.OnChangeSceneInit();
    }

    /// <summary>
    /// Builds the entity data that the server would otherwise send. Only a user gets role data; for
    /// other kinds it stays null.
    /// </summary>
    public static CharacterEntity Add(int id, EEntityType kind, Vector3 place, int sheet = 0)
        => (CharacterEntity)EntityManager.GetInstance().AddEntity(id, kind, new PBEntityData
        {
            entity_id = id,
            entity_type = (uint)kind,
            sheet_id = (uint)sheet,
            can_select = true,
            pos = new PBPosition { x = place.X, y = place.Y, z = place.Z },
            role_main_data = kind == EEntityType.User ? new PBRoleMainData() : null,
        })!;

    public static void RunFrame() => FrameLoop.RunFrame(FrameSeconds);

    /// <summary>
    /// Lasts for real seconds, not game time; the number of frames run depends on how fast they
    /// are.
    /// </summary>
    public static void RunFor(double seconds)
    {
        double until = Time.RealSinceStart + seconds;
        RunUntil(() => Time.RealSinceStart > until);
    }

    /// <summary>
    /// Checks the condition before the first frame, so it may run none. Each frame advances the
    /// game by 1/60 s however long it really took, while the deadline of 90 s is in real time.
    /// </summary>
    public static void RunUntil(Func<bool> reached)
    {
        for (double deadline = Time.RealSinceStart + LongestWait; !reached(); Thread.Sleep(1))
        {
            if (Time.RealSinceStart > deadline)
                throw new TimeoutException("The client did not get there.");
            RunFrame();
        }
    }

    public static void Repeat(Action action, int times)
    {
        for (int i = 0; i < times; i++)
            action();
    }

    public void Dispose()
    {
        FrameLoop.Quit();
        _game.Dispose();
    }
}
