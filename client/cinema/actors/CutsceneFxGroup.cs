/*
 * Creates, clears and polls a cutscene's effects together, passing over empty slots, which count
 * as loaded so that they can't hold up the wait.
 */
namespace Client.Cinema;

/// <summary>The effects of a cutscene.</summary>
public sealed class CutsceneFxGroup : Component
{
    [Authored] public CutsceneFx?[] m_CutsceneFxs = [];

    public CutsceneFx?[] cutsceneFxs => m_CutsceneFxs;

    public bool isLoaded => Array.TrueForAll(m_CutsceneFxs, static effect => !effect.IsAlive() || effect.isLoaded);

    public void CreateAllFxs() => Array.ForEach(m_CutsceneFxs, static effect => effect.OrNull()?.CreateFx());

    public void ClearAllFxs() => Array.ForEach(m_CutsceneFxs, static effect => effect.OrNull()?.ClearFx());
}
