/*
 * Keeps the character given to the constructor in m_Entity and otherwise reports an idle
 * controller, with no path and no climb. Its methods have empty bodies or return constants, so
 * Stop, Clear and RecoverAiAction leave both public fields as they were.
 */
namespace Client.Movement;

/// <summary>Leads a character along paths and through tasks.</summary>
[Pending("movement")]
public partial class AIController(CharacterEntity entity)
{
    public CharacterEntity? m_Entity = entity;

    public void InitByBuildEntity(CharacterEntity entity) { }

    public void DoUpdate(float deltaTime) { }

    /// <summary>
    /// Null, not an empty list, so a caller must check before walking it.
    /// </summary>
    public List<System.Numerics.Vector3>? GetAllPaths() => null;

    public bool IsFindingPath() => false;

    public void CheckSpeacialMove() { }

    public void OnSceneStartChange(int sceneId) { }

    public void Stop(EPathStopType code) { }

    public void Clear() { }
    public object? m_RecoverAIAction;
    public bool IsFlyUp() => false;
    public void CacheAiAction() { }
    public void RecoverAiAction() { }
    public void DoMoveAction(System.Numerics.Vector3 position, bool track = false, bool isCameraFollow = false, float offset = 0, EPathStopType stopCode = default) { }
}
