/*
 * Measures what rebuilding canvases costs for a still panel, a panel with one moving element,
 * changing labels and a flung list. Each measurement calls Begin first, which resets the engine
 * and puts a fresh stage in _stage, so elements of the one before don't count. Steady warms an
 * action up before it is timed. Both panel measurements get their elements from FillPanel.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Sample.Theme;

namespace Bench;

/// <summary>What panels, texts and lists cost the main thread in each frame, without the drawing itself.</summary>
public sealed class CanvasBenchmark : IBenchmark
{
    private ThemeStage _stage = null!;

    public void Run(Figures figures)
    {
        MeasureStillPanel(figures);
        MeasureOneMover(figures);
        MeasureTexts(figures);
        MeasureList(figures);
        FrameLoop.Reset();
    }

    /// <summary>Milliseconds of a call in a game that has been running for a while: the run-time has compiled it in its final form.</summary>
    private static double Steady(Action action)
    {
        // Many calls mark the code as worth improving, and the pauses let the run-time do that in
        // the background. An action runs 160 times before it is timed.
        for (int round = 0; round < 4; round++)
        {
            for (int i = 0; i < 40; i++)
                action();
            Thread.Sleep(150);
        }
        return Figures.Milliseconds(action);
    }

    private void Begin()
    {
        FrameLoop.Reset();
        _stage = new ThemeStage();
    }

    /// <summary>
    /// Each of the 1,000 pictures holds one text, which makes 2,000 elements in 40 columns and 25
    /// rows. Picture 41 stands at x = 32, y = 28. Returns only the pictures.
    /// </summary>
    private List<RectTransform> FillPanel()
    {
        var icons = new List<RectTransform>();
        for (int i = 0; i < 1000; i++)
        {
            float x = i % 40 * 32, y = i / 40 * 28;
            icons.Add(ThemeControls.Picture(_stage.Root, "slot", x, y, 30, 26).RectTransform);
            ThemeControls.Text(icons[^1], (i * 37).ToString(), 2, 2, 26, 20, 11, ThemeColors.TextLight);
        }
        return icons;
    }

    private void MeasureStillPanel(Figures figures)
    {
        Begin();
        FillPanel();
        figures.Add("panel of 2,000 elements that do not change", Steady(Canvases.Rebuild), "ms", "< 0.2");
        figures.Add("pointer over that panel", Steady(() => EventSystem.RaycastAll(new Vector2(640, 360), [])), "ms", "< 0.1");
        figures.Add("bytes allocated by that panel", Figures.BytesAllocated(Canvases.Rebuild), "bytes", "0");
    }

    private void MeasureOneMover(Figures figures)
    {
        Begin();
        var icons = FillPanel();
        figures.Add("the same with one element that moves", Steady(() =>
        {
            // Only this one element changes, so the figure shows how much work a single change
            // causes in a full panel.
            icons[500].AnchoredPosition += new Vector2(0.1f, 0);
            Canvases.Rebuild();
        }), "ms", "< 1.5");
    }

    private void MeasureTexts(Figures figures)
    {
        Begin();
        var labels = new List<Label>();
        for (int i = 0; i < 200; i++)
            labels.Add(ThemeControls.Text(_stage.Root, "", i % 8 * 160, i / 8 * 28, 150, 26, 16, ThemeColors.TextLight));
        int number = 0;
        // The counter moves each label on to the next text in every call, so no label keeps its
        // text. The InstanceId makes the labels start at different places.
        void Change()
        {
            number++;
            foreach (var label in labels)
                label.Text = s_texts[(number + label.InstanceId) % s_texts.Length];
            Canvases.Rebuild();
        }
        figures.Add("200 labels that change each frame", Steady(Change), "ms", "< 3");
        figures.Add("bytes allocated by that frame", Figures.BytesAllocated(Change), "bytes", "0");
    }

    /// <summary>
    /// Made once, ahead of time, so that Change creates no strings and its figure shows only what
    /// the labels and the rebuild allocate. The number makes all 97 texts different.
    /// </summary>
    private static readonly string[] s_texts = Enumerable.Range(0, 97).Select(i => $"云中鹤 -{i * 1234} <color=#ff0000>hp</color>").ToArray();

    private void MeasureList(Figures figures)
    {
        Begin();
        // The content is as high as 1,000 rows that stand 60 apart.
        var list = ThemeControls.Scroll(_stage.Root, 0, 0, 400, 700, 1000 * 60);
        for (int i = 0; i < 1000; i++)
        {
            var row = ThemeControls.Picture(list.Content!, "card-paper", 0, i * 60, 380, 56);
            ThemeControls.Picture(row.Transform, "icon-scroll", 6, 6, 42, 42);
            ThemeControls.Text(row.Transform, $"第 {i} 封信 Letter", 60, 6, 300, 40, 16, ThemeColors.TextDark);
        }
        figures.Add("a flung list of 1,000 rows (3,000 elements)", Steady(() =>
        {
            // Set again before every frame, so the list never slows down while it is timed. At
            // this speed it moves about 100 units in a frame.
            list.Velocity = new Vector2(0, 6000);
            FrameLoop.RunFrame(1 / 60.0);
        }), "ms", "< 4");
    }
}
