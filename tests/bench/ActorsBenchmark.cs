/*
 * Measures the assembly of characters, a change of one part and the animation of a crowd by
 * stepping the actor managers and the frame loop by hand. Run prepares the sample's content and
 * then calls Gather three times. Gather adds to the shared list _views, so the later figures cover
 * all characters gathered so far. It waits in LongestFrameUntil, which repeats RunFrame and keeps
 * the slowest frame.
 */
using System.Diagnostics;
using Client.Actor;
using Client.Core;
using Client.Resource;
using Engine;
using Engine.Assets;
using Engine.Device;
using Sample;
using Watched;

namespace Bench;

/// <summary>What it costs to assemble the sample's players, to change a part, and to animate a crowd. Nothing is drawn.</summary>
public sealed class ActorsBenchmark : IBenchmark
{
    private const float FrameTime = 1 / 60f;

    private readonly List<CharacterInstance> _views = [];

    public void Run(Figures figures)
    {
        FrameLoop.Reset();
        SampleContent.Prepare();
        PackageFiles.Forget();
        LayerNames.Define();
        ContentClasses.Add(typeof(BoneInfo).Assembly);
        bool isReady = false;
        ResourceProcessor.GetInstance().InitResources(() => isReady = true);
        // The result is dropped: this wait only keeps the loading of resources out of the first
        // figure.
        LongestFrameUntil(() => isReady);

        figures.Add("the first character, longest frame", Gather(1), "ms");
        figures.Add("30 characters appear, longest frame", Gather(30), "ms", "< 40");
        // 1 + 30 + 69 makes the 100 characters that the next figures name.
        Gather(69);
        if (!_views.TrueForAll(view => view.IsAnimationPlaying("run") && view.GetHeadSkinMeshRender()?.RootBone != null))
            throw new InvalidOperationException("The sample's players don't run");
        figures.Add("100 characters under clip control", Figures.Milliseconds(RunFrame), "ms/frame", "< 3");
        figures.Add("allocated by them", Figures.BytesAllocated(RunFrame), "bytes", "0");

        int style = 0;
        figures.Add("changing a part", Figures.Milliseconds(() =>
        {
            // The index runs 2, 3, 1, 2 and so on, so two calls in a row never ask for the same
            // hair.
            _views[0].ChangeElementRes(EActorElementType.EActorElement_Hair, SampleLooks.Hair(0, ++style % 3 + 1));
            // Passes the whole check interval as elapsed time, so the change needn't wait for many
            // small frame steps.
            ActorAssembleManager.GetInstance().DoUpdate(ActorAssembleManager.s_check_assemble_interval);
            _views[0].animator!.Evaluate();
            if (!_views[0].IsLoadActorResComplete())
                throw new InvalidOperationException("The part wasn't changed");
        }), "ms", "< 2");
        _views.ForEach(ActorManager.GetInstance().RemoveActorInstance);
        FrameLoop.Reset();
    }

    private double Gather(int count)
    {
        for (int i = 0; i < count; i++)
        {
            // The count is read before the new view is added, so numbering goes on from the last
            // call.
            _views.Add(ActorManager.GetInstance().GetCharacterInstance(SampleLooks.Player(_views.Count)));
            _views[^1].PlayAnimation("run");
        }
        return LongestFrameUntil(() => _views.TrueForAll(view => view.IsLoadActorResComplete()));
    }

    private static double LongestFrameUntil(Func<bool> reached)
    {
        double longest = 0;
        while (!reached())
        {
            long start = Stopwatch.GetTimestamp();
            RunFrame();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // The pause lies outside the measured span: it gives background loading time without
            // adding to the frame.
            Thread.Sleep(5);
        }
        return longest;
    }

    private static void RunFrame()
    {
        ActorAssembleManager.GetInstance().DoUpdate(FrameTime);
        FrameLoop.RunFrame(FrameTime);
    }
}
