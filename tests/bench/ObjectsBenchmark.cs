/*
 * Measures four costs of the object system: updating many components, reading world places under a
 * moved parent, running routines and tweens, and copying a template tree. Run takes the
 * measurements in turn, and each one resets the frame loop before it builds its own objects, so
 * the load of one is not meant to count in the next. RunFrame is the shared unit of work, a single
 * frame with a fixed step of 1/60 s. The last Reset clears up after the copies.
 */
using System.Collections;
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>Objects, transforms, routines and tweens.</summary>
public sealed class ObjectsBenchmark : IBenchmark
{
    private sealed class Counter : Component
    {
        public int Updates;
        protected override void OnUpdate() => Updates++;
    }

    private sealed class Member : Component
    {
        /// <summary>
        /// Half of the members point this at the template's transform and the other half leave it
        /// null, so a copy meets both cases.
        /// </summary>
        [Authored] public Transform? Other;
        [Authored] public float Number;
        [Authored] public string Text = "";
    }

    private static void RunFrame() => FrameLoop.RunFrame(1 / 60.0);

    public void Run(Figures figures)
    {
        MeasureUpdates(figures);
        MeasureTransforms(figures);
        MeasureRoutinesAndTweens(figures);
        MeasureCopies(figures);
        FrameLoop.Reset();
    }

    private static void MeasureUpdates(Figures figures)
    {
        FrameLoop.Reset();
        for (int i = 0; i < 10_000; i++)
            new SceneObject("o").AddComponent<Counter>();
        figures.Add("frame with 10,000 updating components", Figures.Milliseconds(RunFrame), "ms", "< 0.3");
        figures.Add("bytes allocated by that frame", Figures.BytesAllocated(RunFrame), "bytes", "0");
    }

    private static void MeasureTransforms(Figures figures)
    {
        FrameLoop.Reset();
        var parent = new SceneObject("parent").Transform;
        var children = new Transform[10_000];
        for (int i = 0; i < children.Length; i++)
            children[i] = new SceneObject("child", parent).Transform;

        float x = 0;
        var sum = Vector3.Zero;
        figures.Add("move a parent, read 10,000 world places", Figures.Milliseconds(() =>
        {
            // Counting x up gives the parent a new place on each run, so the children's world
            // places differ from those of the run before.
            parent.LocalPosition = new Vector3(++x, 0, 0);
            foreach (var child in children)
                sum += child.Position;
        }), "ms", "< 1");
    }

    private static void MeasureRoutinesAndTweens(Figures figures)
    {
        FrameLoop.Reset();
        float value = 0;
        for (int i = 0; i < 1_000; i++)
        {
            Routines.Start(Forever());
            Tweens.Float(0, 1, 1e9f, v => value = v);
        }
        figures.Add("frame with 1,000 routines and 1,000 tweens", Figures.Milliseconds(RunFrame), "ms", "< 0.5");
        figures.Add("bytes allocated by that frame", Figures.BytesAllocated(RunFrame), "bytes", "0");
    }

    /// <summary>
    /// Never ends, so all 1,000 routines are still running in whichever frame is measured. Yielding
    /// null allocates nothing.
    /// </summary>
    private static IEnumerator Forever()
    {
        while (true)
            yield return null;
    }

    private static void MeasureCopies(Figures figures)
    {
        FrameLoop.Reset();
        var template = SceneObject.NewTemplate("template");
        for (int i = 0; i < 50; i++)
        {
            // Object 0 is the template itself and the other 49 are its children, which makes one
            // tree of 50 objects with two members each.
            var part = i == 0 ? template : new SceneObject("part", template.Transform);
            part.AddComponent<Member>().Other = template.Transform;
            part.AddComponent<Member>();
        }
        var copies = new List<SceneObject>();
        figures.Add("copy of 50 objects with 100 components", Figures.Milliseconds(() => copies.Add(template.Copy()), 200), "ms", "< 0.15");
    }
}
