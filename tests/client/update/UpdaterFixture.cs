using Client.Core;
using Client.Platform.Desktop;
using Client.Scene;
using Client.Update;
using Engine;
using Engine.Assets;
using Engine.Device;
using Sample;
using Sample.Server;

namespace Tests;

/// <summary>
/// A device with a copy of the sample's package, a publisher, and the dialog in which the updater asks. The updater can be started again and
/// again; its first start, which installs the package, is over.
/// </summary>
public sealed class UpdaterFixture : IDisposable
{
    private readonly TestClient _client = new();

    public UpdaterFixture()
    {
        SampleContent.PrepareCopy(PathOf("package"));
        ContentClasses.Add(typeof(UpdateController).Assembly);
        DesktopPlatform.Install();
        Server = PublishServer.Start(0, SampleContent.Release);
        Publisher.Announce(Server.RootUrl);
        Dialog = new SceneObject("dialog").AddComponent<UpdateConfirmPanel>();
        Dialog.Owner.SetActive(false);
        new SceneObject("loading").AddComponent<UILoadingPanel>().m_UpdateConfirmPanel = Dialog;
        Start();
    }

    public PublishServer Server { get; }

    public UpdateConfirmPanel Dialog { get; }

    /// <summary>The files of the release that the device lacks or has otherwise.</summary>
    public List<string> Missing => ReleaseFolder.MissingAt(Server.Release, Folders.Persistent, Folders.Package);

    /// <summary>A place in a folder that goes with the test.</summary>
    public string PathOf(string name) => _client.PathOf(name);

    /// <summary>Starts the updater as in a new process and gives each question the upper answer until it has ended. Answers how many there were.</summary>
    /// <param name="eachFrame">Gets the number of questions so far, before the last of them is answered.</param>
    public int Start(Action<int>? eachFrame = null)
    {
        ForgetEarlierAnswers();
        bool hasBegun = false;
        ApplicationSetting.Init(() =>
        {
            UpdateController.BeginUpdate();
            hasBegun = true;
        });

        int questions = 0;
        RunUntil(() =>
        {
            bool isAsked = Dialog.Owner.IsActive;
            questions += isAsked ? 1 : 0;
            eachFrame?.Invoke(questions);
            if (isAsked)
                Dialog.OnClickOKBtn();
            return hasBegun && UpdateController.instance.IsUpdateEnd;
        });
        return questions;
    }

    public void Dispose()
    {
        Server.Dispose();
        _client.Dispose();
    }

    private static void ForgetEarlierAnswers()
    {
        UpdateController.instance.Owner.DestroyNow();
        var server = UpdateManager.GetInstance();
        (server.hasGetUpdateAppInfo, server.hasGetUpdateResInfo, server.resUpdateUrl, server.standbyResUpdateUrl) = (false, false, "", "");
        (ApplicationSetting.platformInfo, ApplicationSetting.platformUrlConfig) = (null, null);
        MiniClientManager.GetInstance().m_IsMiniClient = true;
    }
}
