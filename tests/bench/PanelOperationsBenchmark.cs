/*
 * Times the calls that a script makes to PanelManager on a small panel built here, without loading
 * a panel file. Run builds the widgets, lets a script fetch them into globals, then wraps each
 * operation in a script function Many that loops over it. The time is reported for each operation,
 * while the allocated bytes are summed into one figure.
 */
using Client.Script;
using Engine;
using Engine.Scripting;
using Engine.UI;

namespace Bench;

/// <summary>Operations that a script calls on the widgets of an open panel, one after the other.</summary>
public sealed class PanelOperationsBenchmark : IBenchmark
{
    private const int Calls = 100_000;

    /// <summary>
    /// The text is pasted into the loop body of Many, where i is the loop counter. The first four
    /// use i % 2, so successive calls bring a different value.
    /// </summary>
    private static readonly (string Name, string Call)[] s_operations =
    [
        ("SetActive", "PM.SetActive(pid, label, 2, i % 2)"),
        ("SetTextColor", "PM.SetTextColor(pid, label, 1, 1, 0, i % 2)"),
        ("SetTextValue, two texts in turn", "PM.SetTextValue(pid, label, i % 2 == 0 and '剑 sword' or '琴 zither')"),
        ("SetTextValue in a part of the panel", "PM.SetTextValue(pid, 0, inner, i % 2 == 0 and '剑 sword' or '琴 zither')"),
        ("GetPanelComponent, known widget", "PM.GetPanelComponent(pid, 2, 'Label')"),
    ];

    public void Run(Figures figures)
    {
        using var state = new ScriptState(new ScriptFileLoader());
        var panel = RectTransform.New("BenchPanel").Owner.AddComponent<LuaBehaviour>();
        foreach (string name in new[] { "Title", "Label", "Row/Label" })
            Add(panel.Transform, name);
        // Has to come before the script below, which reads pid. That script in turn leaves label
        // and inner as globals for Many.
        state.SetGlobal("pid", panel.PanelId);
        state.RunText("""
            PM = LuaFramework.PanelManager
            PM.GetPanelComponent(pid, 14, "Row")
            label, inner = PM.GetPanelComponent(pid, 2, "Label"), PM.GetPanelComponent(pid, 0, 2, "Label")
            """, "bench");

        long bytes = 0;
        foreach (var (name, call) in s_operations)
        {
            // Copies the globals into locals first, so the loop does not time global lookups as
            // well. Each operation redefines Many.
            state.RunText($"function Many(count) local PM, pid, label, inner = PM, pid, label, inner for i = 1, count do {call} end end", name);
            void Many() => state.Call("Many").With(Calls).Run();
            for (int i = 0; i < 10; i++)
                Many();
            figures.Add("PanelManager." + name, Figures.Nanoseconds(Calls, Many), "ns", "< 200");
            bytes += Figures.BytesAllocated(Many);
        }
        figures.Add("bytes allocated by these operations", bytes, "bytes", "0");
        panel.Owner.DestroyNow();
    }

    private static void Add(Transform panel, string path)
    {
        var parent = panel;
        // "Row/Label" makes a Row under the panel and a Label in it; "Title" has no slash and goes
        // directly under the panel.
        if (path.Split('/') is [var part, var name])
            (parent, path) = (RectTransform.New(part, panel), name);
        RectTransform.New(path, parent).Owner.AddComponent<Label>();
    }
}
