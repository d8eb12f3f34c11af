/*
 * Steps a model through the rows of a sheet, where each row names its clip and the row that
 * follows. Init stores the sheet and model and plays the start row; after that OnUpdate asks
 * IsOver and hands next_state to PlayAni. PlayAni sets the current row, its end time and its
 * effects, whose runtime ids stay in mEffectList until Clear removes them.
 */
namespace Client.Combat;

/// <summary>Plays a short sequence of clips on a model that no entity drives, such as one on a stage. Owned by that model.</summary>
public sealed class SimpleAniFsmManager
{
    /// <summary>
    /// Marks mCurEndTime as unused: the row ends when its clip has played loop_count times.
    /// </summary>
    private const float EndsWithLoops = -1;

    private readonly List<int> mEffectList = [];
    private CfgSimpleAniFsm? mAniFsmSheet;
    private CharacterInstance? mInstance;

    /// <summary>The motion-capture clip for the states that ask for one; empty for none.</summary>
    private string mDbAniName = "";
    private double mCurEndTime;
    private bool mFistFrame;

    public CfgSimpleAniState? mCurState { get; private set; }

    /// <summary>Null when the model is gone or the sheet has no such row.</summary>
    public static SimpleAniFsmManager? Init(int id, CharacterInstance? instance, string? db_name)
    {
        if (!instance.IsAlive() || SheetCfgManager.GetInstance().GetSheetConfigByID<CfgSimpleAniFsm>(id) is not { } row)
            return null;

        var machine = new SimpleAniFsmManager();
        // A sheet row without states or a start name still yields a machine, but an idle one.
        machine.Init(row, instance, db_name);
        return machine;
    }

    public void Init(CfgSimpleAniFsm? sheet, CharacterInstance? instance, string? db_name)
    {
        if (sheet?.state_list is not [var first, ..] || !instance.IsAlive())
            return;

        string start = sheet.start_ani.Length > 0 ? sheet.start_ani : first.ani_name;
        if (start.Length == 0)
            return;

        (mAniFsmSheet, mInstance, mDbAniName) = (sheet, instance, db_name ?? "");
        PlayAni(start);
    }

    /// <summary>A name that no state has leaves the machine idle.</summary>
    public void PlayAni(string? ani)
    {
        if (mInstance.OrNull() is not { } model)
            return;

        mCurState = StateNamed(ani);
        if (mCurState is not { } state)
            return;

        // With loop_count 0 and duration 3, a row begun at game time 10 is over once the time
        // passes 13; with loop_count 2 the clip decides.
        mCurEndTime = state.loop_count < 1 ? Time.Now + state.duration : EndsWithLoops;
        mFistFrame = true;
        if (IsCaptured(state))
            model.PlayVizovaAnimation(mDbAniName);
        else
            model.PlayAnimation(state.ani_name, state.crossfade, speed: 1, restart: true);

        foreach (int soundId in state.audio_list)
            SoundManager.GetInstance().PlaySound(soundId);
        // Removes the effects of the row before; it must run before the new ids are added, or
        // those would be destroyed too.
        Clear();
        foreach (int effectId in state.effect_list)
            mEffectList.Add(AttachedFxManager.GetInstance().AddFxByEffectID4Actor(effectId, model, model.trans.Rotation, layer: model.Owner.Layer));
        if (!model.needWeaponInfo)
            model.weapon_data?.SetWeaponActive(model, !state.disable_weapon);
    }

    /// <summary>Plays it only if the present state may be interrupted.</summary>
    public bool TryPlayAni(string? ani)
    {
        // A locked row refuses only while it still runs on a living model. True means that the
        // request was passed on, not that a row of that name exists.
        if (mCurState is { allowBrk: false } && mInstance.IsAlive() && !IsOver())
            return false;

        PlayAni(ani);
        return true;
    }

    public void OnUpdate()
    {
        // While the model has no actorObj, mFistFrame stays set, so a clip counted by loops is not
        // taken for finished.
        if (mCurState is not { } state || mInstance.OrNull()?.actorObj == null)
            return;

        // Asked before the flag is dropped, which gives a new clip one update to start before its
        // playing is checked.
        bool isOver = IsOver();
        mFistFrame = false;
        if (isOver)
            PlayAni(state.next_state);
    }

    /// <summary>
    /// Ends the effects only; the current row goes on and OnUpdate can still start the next.
    /// </summary>
    public void Clear()
    {
        foreach (int runtimeId in mEffectList)
            AttachedFxManager.GetInstance().DestoryAttachedFx(runtimeId);
        mEffectList.Clear();
    }

    private CfgSimpleAniState? StateNamed(string? name)
    {
        // Without a sheet the count is null, the comparison is false and the loop does not run.
        // The first row of a name wins.
        for (int i = 0; i < mAniFsmSheet?.state_list.Count; i++)
        {
            if (mAniFsmSheet.state_list[i].ani_name == name)
                return mAniFsmSheet.state_list[i];
        }
        return null;
    }

    /// <summary>
    /// PlayAni and IsOver both decide by this, so the clip that is checked is the one that was
    /// started.
    /// </summary>
    private bool IsCaptured(CfgSimpleAniState state) => state.is_vizova && mDbAniName.Length > 0;

    private bool IsOver()
    {
        if (mCurState is not { } state || mInstance.OrNull() is not { } model)
            return false;
        if (mCurEndTime != EndsWithLoops)
            return Time.Now > mCurEndTime;
        return !mFistFrame && !model.IsAnimationPlaying(IsCaptured(state) ? mDbAniName : state.ani_name, state.loop_count);
    }
}
