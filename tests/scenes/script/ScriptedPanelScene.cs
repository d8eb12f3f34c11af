/*
 * Runs one panel script twice, first from a packed bundle and then from loose files, and checks
 * that it survives an error and a reload. Each half starts a script state, opens the panel and
 * closes both again, so the second half begins with a fresh count. The switch between the halves
 * is made through static fields of AppConst, which have to be set before the second state starts.
 * PutBack restores them even if a step fails, because they outlive the scene.
 */
using System.Collections;
using System.Numerics;
using Client.Resource;
using Client.Script;
using Engine;
using Engine.UI;
using Sample.Theme;

namespace Watched.Script;

/// <summary>
/// A panel that lives from its script, first from a packed script bundle, then from loose files of which one changes while
/// the panel is open. One of its buttons ends in a script error.
/// </summary>
public sealed class ScriptedPanelScene : WatchedScene
{
    private const string PanelName = "SmithyPanel";

    private ThemeStage _stage = null!;
    private SceneObject _panel = null!;

    public override void Build()
    {
        _stage = new ThemeStage();
        _stage.AddScenery();
    }

    public override IEnumerator Play(Watch watch)
    {
        // The Break button raises this error on purpose; it has to be announced before the button
        // is pressed.
        watch.ExpectError("the hammer broke");
        using var scripts = new SceneScripts();
        try
        {
            SceneScripts.Start(PanelName);
            OpenPanel();
            yield return PressAll(watch);
            yield return watch.Picture("1-from-a-bundle");
            CloseAll();
            yield return null;

            // Set while no script state is open: the first has just been closed, and the next is
            // to read loose files from its start.
            AppConst.DebugMode = true;
            AppConst.LuaBundleMode = false;
            string loose = AppConst.FrameworkRoot + "/Lua";
            CopyScripts(loose);
            SceneScripts.Start(PanelName);
            OpenPanel();
            yield return Reload(watch, loose + "/UI/SmithyPanel.lua");
            yield return watch.Picture("2-reloaded");
            while (watch.InWindow)
                yield return null;
            CloseAll();
        }
        finally
        {
            // Runs before the using declaration above removes the packed scripts, and also when a
            // step throws.
            PutBack();
        }
    }

    private IEnumerator PressAll(Watch watch)
    {
        yield return watch.Seconds(0.2);
        watch.Check(TextOf("Sign").StartsWith("青锋铺"), "the script names the shop");
        yield return Press(watch, "Forge");
        yield return Press(watch, "Forge");
        // Just the last digit is compared. Two presses give 2, Break adds nothing, and the third
        // press gives 3, which shows that the count outlived the error.
        watch.Check(TextOf("Count").EndsWith('2'), $"two presses make two swords, the panel says {TextOf("Count")}");

        yield return Press(watch, "Break");
        yield return Press(watch, "Forge");
        watch.Check(TextOf("Count").EndsWith('3'), "after a script error the panel goes on");
    }

    private IEnumerator Reload(Watch watch, string file)
    {
        yield return watch.Seconds(0.5);
        yield return Press(watch, "Forge");
        // Changes the copy that CopyScripts made, not the sample itself. If the old name is not in
        // the file, nothing is replaced and the check of the sign fails.
        File.WriteAllText(file, File.ReadAllText(file).Replace("青锋铺 Green Edge Smithy", "赤霄阁 Red Sky Forge"));
        yield return Press(watch, "Reload");
        watch.Check(TextOf("Sign").StartsWith("赤霄阁"), "the changed script is picked up");
        // The count is 1 from the single press before the reload. A script that began anew would
        // show another number.
        watch.Check(TextOf("Count").EndsWith('1'), "what the panel has counted stays");
    }

    private void OpenPanel()
    {
        var window = ThemeControls.Window(_stage.Root, "", 400, 170, 480, 360);
        _panel = window.Owner;
        _panel.Name = PanelName;
        Named("Sign", ThemeControls.Text(window, "", 30, 34, 420, 40, 24, ThemeColors.TextDark, TextAlignment.MiddleCenter));
        ThemeControls.Picture(window, "divider", 110, 82, 260, 12);
        Named("Count", ThemeControls.Text(window, "", 30, 110, 420, 50, 28, ThemeColors.Cinnabar, TextAlignment.MiddleCenter));
        Named("Forge", ThemeControls.Button(window, "铸剑 Forge", 130, 186, 220, 54));
        Named("Break", ThemeControls.Button(window, "断锤 Break", 60, 268, 160, 46, "button-cinnabar"));
        Named("Reload", ThemeControls.Button(window, "重读 Reload", 260, 268, 160, 46, "button-paper"));
        // Added when the panel and its controls already have their names, since the script finds
        // them by name.
        _panel.AddComponent<LuaBehaviour>();
    }

    private static void Named(string name, Component control) => control.Owner.Name = name;

    private string TextOf(string label) => _panel.Transform.Find(label)!.Owner.GetComponent<Label>()!.Text;

    /// <summary>
    /// Not an iterator itself: the place is worked out when Press is called, and the returned steps
    /// press there even if the button moves meanwhile.
    /// </summary>
    private IEnumerator Press(Watch watch, string button)
    {
        var rect = (RectTransform)_panel.Transform.Find(button)!;
        return watch.Press(RectTransform.ToScreenPoint(_stage.Camera, rect.TransformPoint(new Vector3(rect.Rect.Center, 0))));
    }

    /// <summary>
    /// The panel goes first, so that its behaviour does not outlive the script state.
    /// </summary>
    private void CloseAll()
    {
        _panel.Transform.Parent!.Owner.DestroyNow();
        SceneScripts.Stop();
    }

    /// <summary>
    /// Sets fixed values, not remembered ones; the first half relies on the same values without
    /// setting them. The folder is looked for first because a failure may come before the copy, and
    /// it is deleted with whatever it holds.
    /// </summary>
    private void PutBack()
    {
        AppConst.DebugMode = false;
        AppConst.LuaBundleMode = true;
        if (Directory.Exists(AppConst.FrameworkRoot))
            Directory.Delete(AppConst.FrameworkRoot, true);
    }

    private static void CopyScripts(string to)
    {
        foreach (string folder in SceneScripts.SourceFolders)
            FileUtils.CopyDirectory(folder, to);
    }
}
