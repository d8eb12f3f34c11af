/*
 * Plays the hit effect of a struck block and, when no hit points are left, its destruction effect
 * as well. The effects come from the block's table row, and without one nothing plays.
 */
using System.Numerics;
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>A block of the homeland is struck, and perhaps broken. Only the effects are shown here.</summary>
public sealed class DestroyBlockAction : ZhanbaoAction
{
    public int x, y, z;
    public byte block;
    public long leftHP;

    public override EFightActionType type => EFightAction_DestroyBlock;

    public override int LeastParameters => 5;

    public override void Action()
    {
        if (Fight.Row<CfgCubeWorldBlockSheet>(block)?.client is not { } look)
            return;

        Play(look.hit_fx);
        if (leftHP == 0)
            Play(look.destroy_fx);
    }

    protected override void Read(ActionParameters parameters)
        => (x, y, z, block, leftHP) = (parameters.Int(0), parameters.Int(1), parameters.Int(2), (byte)parameters.Int(3), parameters.Long(4));

    private void Play(string fx)
    {
        // Adds half a unit on each axis to reach the middle of the block: (4, 0, 7) plays at (4.5,
        // 0.5, 7.5).
        if (fx.Length > 0)
            ScreenPromptManager.GetInstance().PlaySceneFx(fx, new Vector3(x, y, z) + new Vector3(0.5f));
    }
}
