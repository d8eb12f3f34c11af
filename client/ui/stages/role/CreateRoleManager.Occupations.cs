/*
 * Keeps up to one model for each occupation, with the occupation's number as the index into both
 * the models and their fades. The two CreateChuangjueInstance methods note the old position if
 * asked, clear the slot, obtain a model and pass it to Show, which attaches it to its stand and
 * starts effects and animation after loading. The other methods look the model up through ModelOf
 * or the stand through StandsOf; for an unknown occupation these give null or nothing, so such
 * calls have no effect.
 */
using System.Numerics;

namespace Client.UI;

// The row of models in the create-role scene: one for each occupation, each on its own stand.
public sealed partial class CreateRoleManager
{
    private const int OccupationCount = 11;
    private const float FadeSeconds = 0.6f;

    private readonly CharacterInstance?[] m_CreateRoleInstances = new CharacterInstance?[OccupationCount];
    private readonly Tween?[] m_Tweeners = new Tween?[OccupationCount];

    public CharacterInstance? CreateChuangjueInstance(int occu, int gender, int[]? fashions, int weapon_id, int fsm_id, string? anim, int afx_id, bool keepPosition)
    {
        if (!IsOccupation(occu))
            return null;

        // Must be read before the slot is cleared. It stays null if the slot is empty, and the
        // model then keeps the place its stand gives it.
        Vector3? kept = keepPosition ? ModelOf(occu)?.trans.Position : null;
        ClearCreateRoleInstance(occu);
        var wishes = RoleModels.WishesFor(anim);
        if (PlayerInstanceUtils.CreateInstance(weapon_id, occu, gender, [.. fashions ?? []], wishes) is not { } model)
            return null;
        return Show(occu, model, fsm_id, anim, afx_id, kept);
    }

    /// <summary>Creates an occupation's model from a single template. Such a model is the same for both genders.</summary>
    public CharacterInstance? CreateChuangjueInstance(int occu, string? templateName, int fsm_id, string? anim, int afx_id, bool keepPosition)
    {
        if (!IsOccupation(occu))
            return null;

        Vector3? kept = keepPosition ? ModelOf(occu)?.trans.Position : null;
        ClearCreateRoleInstance(occu);
        // An empty template name just empties the slot.
        return string.IsNullOrEmpty(templateName) ? null : Show(occu, RoleModels.TakeSingle(templateName, anim), fsm_id, anim, afx_id, kept);
    }

    public void ClearCreateRoleInstance(int occu)
    {
        if (!IsOccupation(occu))
            return;

        // A fade that kept running would also fade the model after the pool has given it to somebody else.
        StopFade(occu);
        RoleModels.Return(ref m_CreateRoleInstances[occu]);
    }

    public void ClearAllCreateRoleInstance()
    {
        for (int occu = 0; occu < OccupationCount; occu++)
            ClearCreateRoleInstance(occu);
    }

    /// <summary>Shows the occupation's model at once, or fades it out.</summary>
    public void SetChuangjueInstanceAlpha(int occu, bool active)
    {
        if (ModelOf(occu) is not { } model)
            return;

        // A fade still running would overwrite the alpha set below, or switch the model off after
        // it has been shown.
        StopFade(occu);
        if (active)
        {
            // A finished fade leaves the model transparent and switched off, so both are undone,
            // alpha first.
            model.PlayAlphaEffect(1);
            model.Owner.SetActive(true);
            return;
        }
        // The tween counts up while alpha goes down: after 0.15 of the 0.6 seconds, faded is 0.25
        // and alpha 0.75. A fade starts from full alpha, whatever the model had before. The model
        // may be gone when it completes, hence OrNull.
        m_Tweeners[occu] = Tweens.Float(0, 1, FadeSeconds, faded => model.PlayAlphaEffect(1 - Math.Clamp(faded, 0, 1)))
            .Ease(Ease.Linear)
            .OnComplete(() => model.OrNull()?.Owner.SetActive(false));
    }

    public void SetAllChuangjueInstanceActive(bool active)
    {
        foreach (var model in m_CreateRoleInstances)
            model.OrNull()?.Owner.SetActive(active);
    }

    /// <summary>Switches the occupation's stand on or off, and with it the model on it.</summary>
    public void SetChuangjueInstanceActive(int occu, bool active) => StandsOf(occu).FirstOrDefault()?.Owner.SetActive(active);

    public void SetChuangjuInstancePos(int occu, bool local, float x, float y, float z, float r)
    {
        if (StandsOf(occu).FirstOrDefault() is { } stand)
            RoleModels.MoveStand(stand.Transform, local, new Vector3(x, y, z), r);
    }

    public void PlayChuangjueInstanceAfx(int occu, int afx_id) => RoleModels.AddEffect(ModelOf(occu), afx_id);

    public void PlayChuangjueSimpleFsm(int occu, int simpleFsmId) => ModelOf(occu)?.InitSimpleAniFsm(simpleFsmId);

    public void PlayChuangjueSimpleAni(int occu, string? ani) => ModelOf(occu)?.PlaySimpleAni(ani);

    public void SetChuangjueElementMatColor(int occu, EActorElementType elementType, Color color) => ModelOf(occu)?.SetElementMatColor(elementType, color);

    private CharacterInstance Show(int occu, CharacterInstance model, int fsm_id, string? anim, int afx_id, Vector3? position)
    {
        model.ChangeLayer(LayerUtils.UserLayer);
        // Without a living stand the model is still stored and returned, only unattached.
        StandsOf(occu).LastOrDefault()?.AttachObj(model.trans);
        m_CreateRoleInstances[occu] = model;
        model.AddLoadedCallback(_ =>
        {
            RoleModels.AddEffect(model, afx_id);
            // A state machine takes precedence; the clip is then not played here, unlike in the
            // close-up, where the state machine is told to play it.
            if (fsm_id > 0)
                model.InitSimpleAniFsm(fsm_id);
            else if (!string.IsNullOrEmpty(anim))
                model.PlayAnimation(anim);
            // Attaching to the stand may have moved the model, so the kept position is set last.
            if (position is { } place)
                model.trans.Position = place;
        });
        return model;
    }

    private void StopFade(int occu)
    {
        // Stops the fade where it is; alpha and visibility are left to the caller.
        m_Tweeners[occu]?.Kill();
        m_Tweeners[occu] = null;
    }

    /// <summary>
    /// The cast turns negative numbers into very large ones, so one comparison checks both ends: 0
    /// to 10 pass, while 11 and -1 (4294967295) fail.
    /// </summary>
    private static bool IsOccupation(int occu) => (uint)occu < OccupationCount;

    private CharacterInstance? ModelOf(int occu) => IsOccupation(occu) ? m_CreateRoleInstances[occu].OrNull() : null;

    /// <summary>
    /// The stands are searched anew on each call, so one that has since been destroyed is passed
    /// over.
    /// </summary>
    private IEnumerable<CreateRoleObj> StandsOf(int occu) => m_CreateRoleObjs.Where(stand => stand.IsAlive() && stand.m_Occu == occu && IsOccupation(occu));
}
