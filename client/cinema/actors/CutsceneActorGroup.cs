/*
 * Holds a cutscene's authored slots: two arrays of actors that are created, updated and cleared in
 * bulk, and two lists of places that a caster fills by index. The bulk calls run through ForEach,
 * players before npcs, and pass over slots without a living actor. An index given to the replace
 * methods counts in the replace lists, not in the arrays.
 */
namespace Client.Cinema;

/// <summary>The cast of a cutscene, and the parts in it that players and creatures of the game may take.</summary>
public sealed class CutsceneActorGroup : Component
{
    [Authored] public CutsceneActor?[] m_CutscenePlayers = [], m_CutsceneNpcs = [];
    [Authored] public List<CutscenePlayer?> m_ReplacePlayers = [];
    [Authored] public List<CutsceneNpc?> m_ReplaceNpcs = [];

    public CutsceneActor?[] cutscenePlayers => m_CutscenePlayers;

    public CutsceneActor?[] cutsceneNpcs => m_CutsceneNpcs;

    public List<CutscenePlayer?> replacePlayers => m_ReplacePlayers;

    public List<CutsceneNpc?> replaceNpcs => m_ReplaceNpcs;

    /// <summary>
    /// A slot without a living actor counts as ready, so empty arrays are loaded at once and a
    /// missing actor can't hold up the wait.
    /// </summary>
    public bool isLoaded => Array.TrueForAll(m_CutscenePlayers, IsReady) && Array.TrueForAll(m_CutsceneNpcs, IsReady);

    public void UpdateActors() => ForEach(static actor => actor.UpdateActor());

    public void CreateAllActors() => ForEach(static actor => actor.CreateActorObj());

    public void ClearAllActors() => ForEach(static actor => actor.Clear());

    public int GetReplaceCount() => m_ReplacePlayers.Count;

    /// <summary>
    /// ElementAtOrDefault gives null below 0 and past the end: with two places, index 2 yields null
    /// instead of throwing.
    /// </summary>
    public CutscenePlayer? GetReplacePlayer(int index) => m_ReplacePlayers.ElementAtOrDefault(index).OrNull();

    public CutsceneNpc? GetReplaceNpc(int index) => m_ReplaceNpcs.ElementAtOrDefault(index).OrNull();

    public bool IsShowWeapon(int index) => GetReplacePlayer(index)?.m_IsShowWeapon ?? false;

    public bool ReplacePlayerActor(int index, CharacterInstance? characterInstance, int style, int gender, int occu, float offsetMin)
        => GetReplacePlayer(index)?.ReplaceActorObj(characterInstance, style, gender, occu, offsetMin) ?? false;

    private static bool IsReady(CutsceneActor? actor) => !actor.IsAlive() || actor.isLoaded;

    private void ForEach(Action<CutsceneActor> step)
    {
        foreach (var actor in m_CutscenePlayers)
            if (actor.IsAlive())
                step(actor);
        foreach (var actor in m_CutsceneNpcs)
            if (actor.IsAlive())
                step(actor);
    }
}
