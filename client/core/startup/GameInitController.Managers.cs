/*
 * Runs as a coroutine that brings up the SDK and push first, then the managers in the order the
 * calls stand in, and lets one frame pass before the registered managers and their message
 * handlers.
 */
using System.Collections;

namespace Client.Core;

/// <summary>Makes and initialises the managers, as <see cref="ManagerOrder"/> lists them.</summary>
public sealed partial class GameInitController
{
    private static IEnumerator InitManagers()
    {
        ManagerOrder.Guard(() => SDKInterface.Instance.Init());
        ManagerOrder.Guard(GetuiPush.initPush);
        ManagerOrder.MakeFirst();
        ManagerOrder.InitSingles();
        ManagerOrder.Guard(AtlasManager.Init);
        yield return null;
        ManagerOrder.MakeRegistered();
        ManagerOrder.RegisterMessageHandlers();
        ManagerOrder.Guard(() => ShadowModule.Show(true));
    }
}
