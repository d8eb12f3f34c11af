/*
 * Lets other code add and remove effects and sounds through the entity itself. The methods hand
 * their arguments unchanged to m_WornEffects, which does the work and holds the state.
 * PlayFxOnSelf goes straight to AttachedFxManager with the entity's ID instead, so what it starts
 * has to be followed through the list it returns.
 */
namespace Client.Entity;

// The effects and sounds that others hang on an entity. The module keeps them.
public abstract partial class BaseEntity
{
    /// <summary>
    /// Has to be set during construction, since the methods below use it without a null check.
    /// </summary>
    public readonly WornEffects m_WornEffects;

    public void AddAttachFx(int fxID, EFxType fxType = EFxType.EFx_Count) => m_WornEffects.AddAttachFx(fxID, fxType);

    /// <summary>
    /// A null instance is passed on unchecked, as are a null list or sound player below; the module
    /// decides what they mean.
    /// </summary>
    public void AddAttachInstanceAttachFx(int fxID, CharacterInstance? instance, EFxType fxType = EFxType.EFx_Count)
        => m_WornEffects.AddAttachInstanceAttachFx(fxID, instance, fxType);

    public void RemoveAttachFxByID(int fxID) => m_WornEffects.RemoveAttachFxByID(fxID);

    public List<int>? GetAttachEffectRuntimeID(int fxID) => m_WornEffects.GetAttachEffectRuntimeID(fxID);

    public void AddBodyFxList(IReadOnlyList<int>? fxList) => m_WornEffects.AddBodyFxList(fxList);

    public void AddTaskFx(int fxID) => m_WornEffects.AddTaskFx(fxID);

    public void RemoveTaskFx() => m_WornEffects.RemoveTaskFx();

    public void DropFxLoadedCallback(int fxID, FxInstance.FxResLoadedComplete callback) => m_WornEffects.DropFxLoadedCallback(fxID, callback);

    public void AddAttachSound(SoundPlayer? soundPlayer) => m_WornEffects.AddAttachSound(soundPlayer);

    public void RemoveAttachSound(SoundPlayer? soundPlayer) => m_WornEffects.RemoveAttachSound(soundPlayer);

    public void RemoveAllAttachSound() => m_WornEffects.RemoveAllAttachSound();

    /// <summary>Plays an effect set with its sound, without remembering it.</summary>
    internal List<int>? PlayFxOnSelf(int fxID, EFxType fxType = EFxType.EFx_Count)
        => AttachedFxManager.GetInstance().AddFxByAnimationID4EntityByID(fxID, m_EntityID, fxType: fxType, playAudio: true);
}
