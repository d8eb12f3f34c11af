/*
 * Turns the state of a scene change into one number by weighting four parts: unloading, bundles,
 * the scene itself and a short final delay. The routines that perform the change set the flags and
 * operations read here. ResetProgress must run before the next change, or the old flags would
 * count as finished work.
 */
using Engine.Assets;

namespace Solen.Common.Resource;

// The progress of a scene change, for the loading screen.
public sealed partial class SceneResManager
{
    /// <summary>
    /// The four weights add up to 1.
    /// </summary>
    private const float DelayPart = 0.1f;
    private const float ScenePart = 0.2f;
    private const float BundlePart = 0.5f;
    private const float UnloadPart = 0.2f;

    private readonly float m_DelayTime = 0.1f;
    private SceneRequest? m_LoadSceneOperation;
    private SceneRequest? m_UnLoadSceneOperation;
    private bool m_UnLoadSceneEnd;
    private bool m_LoadSceneEnd;
    private bool m_LoadBundleEnd;
    private bool m_StartLoadRes;
    private bool m_DelayState;
    private double m_StaDelayTime;
    private float m_CurShowProgress;

    /// <summary>The progress from 0 to 1. Whenever it is read, it gets closer to the real progress by half of the difference. It never decreases.</summary>
    public float cur_progress
    {
        get
        {
            float target = DelayPart * delay_progress + ScenePart * loadlevel_progress + BundlePart * loadlbundle_progress + UnloadPart * unloadscene_progress;
            // Halving the gap would only approach 1, so the end is reported directly.
            if (m_UnLoadSceneEnd && m_LoadSceneEnd && m_LoadBundleEnd && delay_progress >= 1)
                return 1;
            // With 0.4 shown and a target of 0.8, successive reads give 0.6, then 0.7.
            if (target > m_CurShowProgress)
                m_CurShowProgress += (target - m_CurShowProgress) / 2;
            return m_CurShowProgress;
        }
    }

    public float delay_progress => m_DelayState ? (float)Math.Min(1, (Time.Now - m_StaDelayTime) / m_DelayTime) : 0;

    public float loadlevel_progress => m_LoadSceneEnd ? 1 : m_LoadSceneOperation?.Progress ?? 0;

    public float loadlbundle_progress
    {
        get
        {
            if (m_LoadBundleEnd)
                return 1;
            // Without a task, a started load counts as complete, since there are no bundles to
            // wait for.
            if (m_LoadingTask == null)
                return m_StartLoadRes ? 1 : 0;
            // A finished main bundle with the task at 0.4 gives 0.5 + 0.2 = 0.7.
            return (m_LoadingTask.GetMainResource()?.loadProgress ?? 0) / 2 + m_LoadingTask.progress / 2;
        }
    }

    public float unloadscene_progress => m_UnLoadSceneEnd ? 1 : m_UnLoadSceneOperation?.Progress ?? 0;

    public float miniLoadProgress => 1;

    private void ResetProgress()
    {
        // A failure left from the last change would make the next one give up.
        m_Failure = 0;
        m_CurShowProgress = 0;
        m_LoadSceneOperation = m_UnLoadSceneOperation = null;
        m_UnLoadSceneEnd = m_LoadSceneEnd = m_LoadBundleEnd = m_StartLoadRes = m_DelayState = false;
    }
}
