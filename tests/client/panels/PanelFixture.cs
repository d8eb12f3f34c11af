using Client.Cinema;
using Client.Config;
using Client.UI;
using Engine;
using Engine.Animation;
using Engine.UI;

namespace Tests;

/// <summary>A panel manager of the test's own, with the panels and the configuration that the test writes.</summary>
public sealed class PanelFixture : IDisposable
{
    private readonly ContentPackage _package = new();
    private readonly TableFixture _tables;
    private readonly string[] _stages;

    /// <param name="panels">One row a line, such as `name: "BagPanel" layer: 1`.</param>
    /// <param name="document">What else stands in the document.</param>
    /// <param name="settings">The client settings.</param>
    /// <param name="stages">The names of stages.</param>
    /// <param name="cutscenes">The names of cutscenes of five seconds, with the ids 1, 2 and so on.</param>
    /// <param name="withoutRow">The names of panels that have no row of their own.</param>
    /// <param name="fill">Called with the template of each panel, which is empty.</param>
    public PanelFixture(string panels, string document = "", string settings = "", string stages = "", string cutscenes = "", string withoutRow = "",
        Action<SceneObject>? fill = null)
    {
        string[] shows = cutscenes.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        string[] rows = panels.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        _tables = new TableFixture("", ("client_setting", $"CfgClientSettingConfig {{ {settings} }}"), ("ui_scene_config", "ConfUIScenePreLoad { }"),
            ("cinema_config", $"CfgCinemaConfig {{ {string.Join(' ', shows.Select((name, index) => $"cutscene {{ id: {index + 1} res: \"{name}\" }}"))} }}"),
            ("panel_config", $"CfgUIPanelConfig {{ {document} panel_list {{ {string.Join(' ', rows.Select(row => $"panel_info {{ {row} }}"))} }} }}"));
        ForgetTables();
        string[] plain = withoutRow.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        foreach (string name in rows.Select(row => row.Split('"')[1]).Concat(plain).Distinct())
        {
            var template = SceneObject.NewTemplate(name, new RectTransform());
            fill?.Invoke(template);
            _package.Add("prefab/ui/panel/" + name.ToLowerInvariant(), template);
        }
        _stages = stages.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        foreach (string name in _stages)
            _package.Add(ResourceConst.ResourceScenePanel + name, ContentPackage.Template(name, static stage => stage.AddComponent<UISceneBg>()));
        foreach (string name in shows)
            _package.Add("prefab/cinema/" + name, ContentPackage.Template(name, AddCutscene));
        _package.Start();

        var canvas = RectTransform.New("Canvas");
        canvas.Owner.AddComponent<Canvas>();
        Manager.OnInit();
        SolenUISceneManager.GetInstance().OnInit();
    }

    public PanelCoreManager Manager { get; } = PanelCoreManager.GetInstance();

    /// <summary>The stages that can be seen, in the order of their names.</summary>
    public string VisibleStages => string.Join(' ', _stages.Where(static name => SolenUISceneManager.GetInstance().GetMulPlayerUIScene(name) is { IsActive: true }));

    public List<string> Errors => _package.Errors;

    /// <summary>Opens (+) and closes (-) panels one after the other; "+B&lt;A" opens B for A.</summary>
    public void Do(string steps)
    {
        foreach (string step in steps.Split(' '))
        {
            string[] names = step[1..].Split('<');
            Manager.ShowUIPanel(names[0], step[0] == '+', names.ElementAtOrDefault(1) ?? "");
            Settle();
        }
    }

    /// <summary>Lets what was asked for load.</summary>
    public void Settle()
    {
        for (int idle = 0; idle < 3; idle++)
        {
            FrameLoop.RunFrame(0.001);
            if (LoadingTaskManager.GetInstance().ActiveCount == 0)
                continue;
            idle = 0;
            Thread.Sleep(1);
        }
    }

    /// <summary>Lets time pass for the game and the manager.</summary>
    public void Pass(double seconds)
    {
        for (double end = Time.Now + seconds; Time.Now < end;)
        {
            FrameLoop.RunFrame(0.05);
            Manager.DoUpdate(0.05f);
        }
    }

    /// <summary>The panels that can be seen, in the order of their names.</summary>
    public string Visible(params string[] names) => string.Join(' ', names.Where(Manager.IsActiveAndEnabled));

    public void Dispose()
    {
        _package.Dispose();
        _tables.Dispose();
        ForgetTables();
    }

    private static void AddCutscene(SceneObject root)
    {
        var cutscene = root.AddComponent<Cutscene>();
        cutscene.Duration = 5;
        root.AddComponent<CutsceneInfo>().m_Cutscene = cutscene;
    }

    private static void ForgetTables()
    {
        UIPanelConfigManager.GetInstance().ClearConfig();
        SettingMgr.GetInstance().ClearConfig();
    }
}
