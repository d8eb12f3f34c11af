using System.Numerics;

namespace Client.Homeland;

/// <summary>Takes the homeland's standing marks from the pool of effects, and gives them back.</summary>
public static class HomelandFx
{
    /// <summary>Answers null for an empty name. An effect that is still being fetched or is switched off is answered too, because it shows later.</summary>
    public static FxInstance? Show(string? fxName, Vector3 place)
    {
        if (FxManager.GetInstance().GetFxInstance(fxName, EFxType.EFx_Scene, lasts: true) is not { } fx)
            return null;

        fx.rootTrans.ResetLocal();
        fx.rootTrans.LocalPosition = place;
        fx.AddLoadedCallback(static loaded => loaded.Play());
        return fx;
    }

    /// <summary>Moves the effect of a slot, or exchanges it where another is wanted. Answers whether the slot holds one.</summary>
    public static bool Keep(ref FxInstance? slot, string? fxName, Vector3 place)
    {
        if (slot.IsAlive() && slot.m_ParticleKey == fxName)
        {
            slot.SetPostion(place);
            return true;
        }

        Release(ref slot);
        slot = Show(fxName, place);
        return slot != null;
    }

    public static void Release(ref FxInstance? slot)
    {
        if (slot.IsAlive())
            FxManager.GetInstance().AddCache(slot);
        slot = null;
    }
}
