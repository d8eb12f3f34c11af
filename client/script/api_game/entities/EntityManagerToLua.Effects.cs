/*
 * Passes effects to the entity with the given ID, to the flight manager for skills, or to
 * DialogManager for the models of a dialog. Calls on an entity do nothing when the ID is unknown.
 * Adding and removing footprints both end in SetTrails, which replaces the whole set of trail
 * effects at once. A spoken line connects SoundManager and the lip movement through the sound's
 * ID.
 */
using Engine.Scripting;
using static Client.Script.GameApi;

namespace Client.Script;

// Effects on entities and on the models of a dialog, facial expressions and voices.
public sealed partial class EntityManagerToLua
{
    public static void AddTaskEffect(int entityID, int fxID) => EntityOf(entityID)?.AddTaskFx(fxID);

    public static void RemoveTaskFx(int entityID) => EntityOf(entityID)?.RemoveTaskFx();

    public static void AddAttachFx(int entityID, int fxID) => EntityOf(entityID)?.AddAttachFx(fxID);

    public static void RemoveAttachFx(int entityID, int fxID) => EntityOf(entityID)?.RemoveAttachFxByID(fxID);

    public static void AddFootprintFx(int entityID, int fxID, int attachFxID, int qgFxId, int rideFxId)
    {
        // An unknown row leaves the player's present trails as they are, including the attached,
        // leaping and riding ones.
        if (Fight.Row<ConfAnimationFxSet>(fxID) is { } steps)
            SetTrails(entityID, steps, attachFxID, qgFxId, rideFxId);
    }

    /// <summary>
    /// Removing means setting no row and 0 for the rest, so the four trails are cleared together.
    /// </summary>
    public static void RemoveFootprintFx(int entityID) => SetTrails(entityID, steps: null, attached: 0, leaping: 0, riding: 0);

    /// <summary>Makes the effects of a skill fly to the target. Their height comes from the skill's row; the parameter height is not used.</summary>
    public static void AddSkillFlyFx(int srcEntityID, int targetID, int skillExpressId, float flyTime, float height)
    {
        if (EntityOf(targetID) is not { } target || Fight.Row<CfgSkillExpressSheet>(skillExpressId) is not { } express)
            return;
        // A row can hold several effects. They start in the same call with the same flight time,
        // and each has its own height.
        foreach (var flight in express.fly_animationFx)
            SkillFlyMgr.GetInstance().Add(srcEntityID, targetID, target.position, flight, flyTime, flight.parabolaHeight, campId: 0, missileType: 0);
    }

    public static void PlaySpecialEffect(int srcId, int specialId) => SpecialEffectManager.GetInstance().PlaySpecialEffect(srcId, specialId);

    public static void AddDialogUserAfx(int fxID) => Dialogs.AddDialogUserAfx(fxID);

    public static void RemoveDialogUserAfx(int fxId) => Dialogs.RemoveDialogUserAfx(fxId);

    public static void AddDialogNpcAfx(int fxID) => Dialogs.AddDialogNpcAfx(fxID);

    public static void RemoveDialogNpcAfx(int fxID) => Dialogs.RemoveDialogNpcAfx(fxID);

    public static void SetFaceExpression(int expressionId, bool ignoreMouth, float time) => Dialogs.SetFaceExpression(expressionId, ignoreMouth, time);

    public static int OnLipSyncStartReturnUID(int soundID, ScriptFunction? endFunc)
    {
        // Declared before the call because the delegate captures the variable. It reads the value
        // when the sound ends, and by then the ID returned by PlaySound can be in it.
        long voice = 0;
        voice = SoundManager.GetInstance().PlaySound(soundID, playSoundEnd: delegate
        {
            // Called before the script's function, because that may start the next spoken line and its lip movement.
            Dialogs.OnLipSyncEnd(voice);
            endFunc?.Call().Run();
        });
        // Start and end receive the same ID, which lets DialogManager match them. The full long is
        // used here, while the script gets it as an int.
        Dialogs.OnLipSyncStart(voice);
        return (int)voice;
    }

    public static void OnLipSyncEnd() => ZkLipSync.Reset();

    private static void SetTrails(int entityId, ConfAnimationFxSet? steps, int attached, int leaping, int riding)
    {
        // Trails exist on players only, so for other entities nothing happens.
        if (PlayerOf(entityId) is not { } player)
            return;
        player.UpdateFootprintFx(steps);
        player.UpdateAttachFootprintFx(attached);
        player.qinggongFxId = leaping;
        player.rideFxId = riding;
    }
}
