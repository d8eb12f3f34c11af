/*
 * Finds the cost of name plates and numbers by difference. Run measures the idle HUD, adds 60
 * characters, times a bare frame with a turning camera, and only then has a script create the
 * plates. Fight repeats the same frame with plates and numbers.
 */
using System.Numerics;
using Client.Core;
using Client.Entity;
using Client.Script;
using Client.UI;
using Engine;
using static Bench.SceneGame;

namespace Bench;

/// <summary>What the HUD costs in the running client, without drawing: idle, and with 60 name plates and 20 rising numbers that all move.</summary>
public sealed class HudBenchmark : IBenchmark
{
    private const int Meadow = 1002, Guard = 1003, FirstId = 100;
    private const int Plates = 60, Numbers = 20;

    private static readonly Vector3 s_start = new(70, 10, 17);

    private static PanelCoreManager Panels => PanelCoreManager.GetInstance();

    public void Run(Figures figures)
    {
        using var game = new SceneGame(Meadow, s_start);
        ShowHud();
        figures.Add("bytes allocated by 60 frames of the idle HUD", Figures.BytesAllocated(() => Repeat(RunFrame, 60)), "bytes", "0");

        for (int i = 0; i < Plates; i++)
            Add(FirstId + i, EEntityType.NPC, s_start + new Vector3(i % 10 - 5, 0, i / 10 + 2), Guard);
        RunFor(seconds: 3);
        // Needs the characters present and the plates not yet made, so that the subtraction below
        // leaves only what plates and numbers add.
        double bare = Figures.Milliseconds(TurnCamera, rounds: 200);

        // With $$ only double braces insert values, so Lua's single braces stay as they are. Lua's
        // for includes its upper bound: 100 to 159 gives 60 plates.
        AppFacade.Instance.LuaManager!.LoadLuaContent($$"""
            for id = {{FirstId}}, {{FirstId + Plates - 1}} do
              World.entities[id] = { entity_id = id, name = "Meadow boar", hp = 2, max_hp = 3, logic = 20 }
              CallMethodFromCS.AddEntityHeadInfo(id)
            end
            """, "benchmark");
        var texts = Panels.GetPanelInfo(PanelConst.Panel_HeadName).panelObject!.GetComponent<UIHeadNamePanel>()!;
        figures.Add("name plates", PanelManager.HeadRoot.ChildCount, "");
        figures.Add($"{Plates} plates and {Numbers} numbers add to a frame", Figures.Milliseconds(Fight, rounds: 200) - bare, "ms", "< 2");

        void Fight()
        {
            // Adds at most one number a frame, to replace those that have ended. The target moves
            // on with the frame number: frame 125 picks id 105.
            if (texts.RunningItems.Count < Numbers)
                HeadInfoManager.GetInstance().ShowHeadInfo(UserId, FirstId + (int)(Time.Frame % Plates), 1, 1234, 0, "", 0, 0, 0);
            TurnCamera();
        }
    }

    private static void ShowHud()
    {
        Panels.ShowUIPanel("StatusPanel", true);
        // The calls below count on the panels being there, so these get time to come up first.
        RunFor(seconds: 3);
        UIMainWindowPanel.GetInstance()!.GetSkillBarPanel()!.SetFightHudState(fightState: true);
        RunFor(seconds: 1);
    }

    private static void TurnCamera()
    {
        // The turning view shifts the plates on the screen in each frame, although the characters
        // stand still.
        Client.Presentation.CameraControl.instance!.currentAngleX += 0.1f;
        RunFrame();
    }
}
