/*
 * Calls the static operations that script_api.txt lists for three script facades through Lua and
 * judges what comes back. Steps calls the ordinary ones at the login screen and compares their
 * answers with GameApiBook, then enters the fair and calls them again section by section, where
 * they have to run without a script error. Operations that leave the scene are held back for
 * Leave. Both sweeps use Lua globals such as me and panel, which PrepareScripts sets first and
 * EnterFair and OpenPanel later point at real objects. What a section leaves open has to be closed
 * before the next one starts.
 */
using System.Collections;
using System.Numerics;
using Client.Cinema;
using Client.Config;
using Client.Core;
using Client.Resource;
using Client.Scene;
using Client.Script;
using Engine;
using Engine.Device;
using Engine.Pictures;
using Engine.Rendering;
using Engine.Scripting;
using Engine.UI;
using PBProto;
using Solen.Common.Config;
using Tools.ScriptApi;

namespace Watched;

/// <summary>A script calls every operation of the game's facades, first without a player and then in the world.</summary>
public sealed class GameApiSweepScene : KindsScene
{
    /// <summary>
    /// One number serves as the scene to enter, the Lua global scene and the sheet row that
    /// ShowObstacles changes.
    /// </summary>
    private const int Fair = 1010;

    // These end the game or start it anew.
    private static readonly string[] s_LeftOut = ["QuitGame", "Exit", "RestartApp"];

    // These leave the scene, so they come last and in this order.
    private static readonly string[] s_Leaving =
        [
        "ReloadScene", "OnCreateRole", "OnSelectRole", "OnReConnectServer", "OnSceneServerDisconnected", "StopAutoReconnect", "DisConnect", "Connect",
        "OnCancelCreateRole", "Return2Login",
    ];

    // What a section of the list leaves behind that would stand in the way of the next.
    private static readonly Dictionary<string, string> s_Endings = new()
    {
        ["Scene, its objects and its light"] = "host.SetSwim(false)",
        ["Camera"] = """
            host.SetCameraControlEnabled(1) host.SetCameraOperateLock(0) host.SetCameraLockByScript(0) host.SetCameraMuMaFollow(0)
            host.CloseCameraAngleFollowUser()
            """,
        ["Player and entity state"] = "host.SetDongzuoControl(me, false) host.ResetEntityState(me)",
        ["Mounts, pets, flight, skills, targets and walks"] = "host.OnEntityMountUpdate(me, 0, 0)",
        ["Cutscenes and videos"] = "host.SkipCurCutscene()",
        ["Wardrobe preview"] = "LuaFramework.PanelManager.ShowPanel('WardrobePanel', 0)",
        ["Events, input and client state"] = "LuaFramework.PanelManager.ShowPanel('BagPanel', 0)",
        ["Task steps"] = "LuaFramework.PanelManager.ShowPanel('WaitChangeScenePanel', 0)",
        ["Local player"] = "EntityManagerToLua.SetUserInDialog(false)",
        ["Blocks, homeland building and photo camera"] = "EntityManagerToLua.SetPhoto(false) EntityManagerToLua.ChangeHomelandBuildMode(false, false)",
    };

    protected override IEnumerator Steps()
    {
        // File choices come back as null and pages go nowhere, so no operation can open a window
        // outside the game in the middle of the sweep.
        FilePicker.Chooser = (_, _) => null;
        Browser.Opener = _ => { };
        yield return ReachLogin();
        PrepareScripts();

        // The lookup key is the operation's place in s_Leaving, or -1 for a name that is not
        // there: ReloadScene gets 0, Connect gets 7, an ordinary operation lands in the group -1
        // that both sweeps use. A missing key gives an empty group, so Leave can ask for a name
        // that the list lacks.
        var operations = ScriptApiList.Read(Path.Combine(ProjectFolder.Root, "client/script/script_api.txt"))
            .Where(operation => operation is { Facade: "CallHostFromLua" or "EntityManagerToLua" or "NetManagerToLua", IsInstance: false }
                && !s_LeftOut.Contains(operation.Name))
            .ToLookup(operation => Array.IndexOf(s_Leaving, operation.Name));
        yield return CallWithoutPlayer(operations[-1]);
        yield return EnterFair();
        // The text after the last "### " has to match the keys of s_Endings and the names compared
        // in CallInWorld letter by letter. GroupBy keeps the order of the list, so moving a
        // section there changes the state that later ones meet.
        foreach (var section in operations[-1].GroupBy(operation => operation.Section.Split("### ").Last()))
            yield return CallInWorld(section.Key, section);
        yield return Leave(operations);
    }

    /// <summary>The globals that the arguments speak of, and a way to tell an answer as text.</summary>
    private void PrepareScripts()
    {
        string file = Path.Combine(Folders.Persistent, "note.txt");
        File.WriteAllText(file, "a note");
        File.WriteAllBytes(Path.Combine(ResourcePath.persistentDataPath, "picture.png"), new Picture(4, 4).EncodePng());
        // Told counts with select("#", ...), so nil results are kept and a call without results
        // gives an empty text. Strings are quoted, which keeps a returned 'error' apart from the
        // bare error that AnswerOf writes for a failed call. Tables are walked with ipairs, so
        // named fields and whatever follows a gap do not show.
        Script($$"""
            host, web, file = CallHostFromLua, "{{Game.Publishing.Address}}/", "{{file}}"
            scene, panel, label, me, elder, mate, fox, carp, chest = {{Fair}}, 0, 0, 7, 8, 9, 10, 11, 12
            local function told(value)
              if type(value) == "string" then return "'" .. value .. "'" end
              if type(value) ~= "table" then return tostring(value) end
              local parts = {}
              for i, part in ipairs(value) do parts[i] = told(part) end
              return "{" .. table.concat(parts, ", ") .. "}"
            end
            function Told(...)
              local parts = {}
              for i = 1, select("#", ...) do parts[i] = told((select(i, ...))) end
              return table.concat(parts, ", ")
            end
            """);
    }

    private IEnumerator CallWithoutPlayer(IEnumerable<ScriptOperation> operations)
    {
        Watch.ExpectError("Can't get CfgSceneSheet of current scene");
        foreach (var operation in operations)
        {
            string answer = AnswerOf(operation);
            // Where the book gives null, the answer is compared with itself and passes. An
            // expected "error" matches by its start, so the message after it is free; other texts
            // have to match in full, so an expected "1" refuses "12".
            string expected = GameApiBook.AnswerWithoutPlayer(operation) ?? answer;
            Watch.Check(answer.StartsWith(expected, StringComparison.Ordinal) && (answer == expected || expected == "error"),
                $"without a player {operation} should answer {expected}, not {answer}");
            yield return null;
        }
        // A cutscene started by one of the calls could still hold the screen, so it is skipped and
        // its end awaited before buttons are pressed.
        Script("host.SkipCurCutscene()");
        yield return Watch.Until(() => !CinemaManager.GetInstance().IsPlayingCutscene(), "the cutscene should end");
        Watch.ExpectNoMoreErrors();

        // One of them has sent the game to sleep, and a click that wakes it does nothing else.
        PowerSaving.GetInstance().LeavePowerSaving();
        yield return Settle();
        yield return AnswerQuestions();
        yield return CloseNotice();
    }

    /// <summary>The updater's dialog is seen whether the loading screen is open or not. The question with one button comes back behind that with two.</summary>
    private IEnumerator AnswerQuestions()
    {
        var dialog = UILoadingPanel.s_Instance!.m_UpdateConfirmPanel!;
        yield return Watch.Press(PlaceOf(dialog.Transform.FindDescendant("OK")!.Owner));
        // Clearing chosen matters because the questions are answered a second time in the world,
        // where an old value would let the assertion pass without a call.
        Script("assert(chosen, 'the button should call the function') chosen = nil");
        yield return Watch.Press(PlaceOf(dialog.Transform.FindDescendant("OK")!.Owner));
        Watch.Check(!dialog.Owner.IsActive, "all questions should be answered");
    }

    private IEnumerator CloseNotice()
    {
        var notice = SceneObject.Find("Custom_Canvas")!;
        var cross = (RectTransform)notice.Transform.FindDescendant("Button")!;
        // The position is pressed as it stands, without a camera projection, which holds as long
        // as the canvas is laid out in screen coordinates.
        yield return Watch.Press(cross.Position.XY());
        Watch.Check(!notice.IsActive, "the notice should close");
    }

    private IEnumerator EnterFair()
    {
        yield return EnterWorld(Fair);

        // A talk would cover the screen.
        ListenTo("OpenNPCFunc");
        var elder = Server.World.Spawn(Me.Scene!, Elder, new(34, 0, 12));
        var mate = Server.World.SpawnBot(Me.Scene!, "Reed", new(30, 0, 12));
        var fox = SpawnPet(Me, new PBPetMainData { pet_sheet_id = 1 });
        var carp = SpawnPet(Me, new PBPetMainData { pet_entity_type = EPetEntityType.EPetEntity_Mount, mount_id = 2 });
        yield return Appear(elder.Id, mate.Id, fox.Id, carp.Id);
        // From here the arguments name living entities instead of the numbers 7 to 11 from
        // PrepareScripts. The ids are handed over after Appear, and chest keeps its 12.
        Script($"me, elder, mate, fox, carp = {Me.Id}, {elder.Id}, {mate.Id}, {fox.Id}, {carp.Id}");
        yield return ShowObstacles();
        // Unlike the expectation in CallWithoutPlayer, this one is not ended here, so it stands
        // for the sweep in the world and for Leave.
        Watch.ExpectError("高度");
    }

    /// <summary>The server's grid bars the south-west quarter of the lawn.</summary>
    private IEnumerator ShowObstacles()
    {
        // Ten cells to a unit and one bit to a cell: 64 units make 640 columns of 640 cells, a
        // column takes 640 / 8 = 80 bytes and the grid 51,200.
        const int Side = 64, ColumnSize = Side * 10 / 8, Half = 2;
        var row = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgSceneSheet>(Fair)!;
        // The row has to name the grid before ShowServerObs runs, and the name recurs in lawn.obs
        // and obsQuad_lawn.
        row.obs_file = "lawn";
        string folder = Path.Combine(Game.Work, "conf/sheet_config/scene/obs");
        Directory.CreateDirectory(folder);
        byte[] cells = new byte[Side * 10 * ColumnSize];
        // Columns 0 to 319 get their first 40 bytes set, which bars the ground where x and z are
        // both below 32. So (30, 28) has to be red, while (30, 36) and (34, 28) lie past the
        // border in one direction and have to be green.
        for (int column = 0; column < Side * 10 / Half; column++)
            cells.AsSpan(column * ColumnSize, ColumnSize / Half).Fill(0xFF);
        File.WriteAllBytes(Path.Combine(folder, "lawn.obs"), [Side, 0, Side, 0, .. cells]);

        Script("host.ShowServerObs()");
        yield return Watch.Picture("obstacles");
        Watch.Check(ColorAt(30, 28) is { R: > 0.5f, G: < 0.3f }, "barred ground should be red");
        Watch.Check(ColorAt(30, 36) is { G: > 0.5f, R: < 0.3f } && ColorAt(34, 28) is { G: > 0.5f, R: < 0.3f }, "free ground should be green");
        // Left in place, the coloured quad would lie over the lawn in later pictures.
        SceneObject.Find("obsQuad_lawn")!.Destroy();
    }

    /// <summary>
    /// Needs the picture "obstacles" and a camera that has not moved since it was taken. Screen
    /// height counts from below and picture rows from above, so in a picture 720 high a point at
    /// height 200 is read at row 520.
    /// </summary>
    private Color ColorAt(float x, float z)
    {
        var picture = Watch.Pictures["obstacles"];
        var place = Camera.Main!.WorldToScreen(new Vector3(x, 0, z));
        return picture.Average((int)place.X, picture.Height - (int)place.Y, 2, 2);
    }

    private IEnumerator CallInWorld(string section, IEnumerable<ScriptOperation> operations)
    {
        if (section == "Wardrobe preview")
            yield return OpenPanel("WardrobePanel");
        else if (section == "Events, input and client state")
            yield return OpenPanel("BagPanel");

        // What is shown first has to be there for the others.
        foreach (var operation in operations.OrderBy(operation => operation.Name.StartsWith("Release", StringComparison.Ordinal)))
        {
            CallWithPlayer(operation);
            yield return null;
        }
        // Taken before the ending script runs, so that the picture shows what the section has
        // done.
        yield return Watch.Picture(string.Concat(section.Where(char.IsLetter)));
        Script(s_Endings.GetValueOrDefault(section) ?? "");
        // These two sections leave a dialog or a notice open, just as the sweep at the login does,
        // and it would take the presses meant for others.
        if (section == "Background download and update dialogs")
            yield return AnswerQuestions();
        else if (section == "Debug views")
            yield return CloseNotice();
        yield return Watch.Until(() => !CinemaManager.GetInstance().IsPlayingCutscene(), "the cutscene should end");
    }

    private IEnumerator OpenPanel(string name)
    {
        Script($"LuaFramework.PanelManager.ShowPanel('{name}', 1)");
        yield return WaitFor(name);
        yield return Settle();
        // Both globals are 0 until now. Sections that run later keep these values, even after the
        // ending has hidden the panel.
        if (name == "BagPanel")
            Script("panel = BagPanel.pid label = LuaFramework.PanelManager.GetPanelComponent(panel, 15, 'Window')");
    }

    private IEnumerator Leave(ILookup<int, ScriptOperation> operations)
    {
        for (int i = 0; i < s_Leaving.Length; i++)
        {
            foreach (var operation in operations[i])
                CallWithPlayer(operation);
            yield return null;
            // ReloadScene brings the player back to the fair, and the next calls have to wait for
            // that. After the other names a single frame passes.
            if (s_Leaving[i] == "ReloadScene")
                yield return StandIn(Fair);
        }
        yield return ReachLogin();
    }

    private void CallWithPlayer(ScriptOperation operation)
    {
        string answer = AnswerOf(operation);
        Watch.Check(!answer.StartsWith("error", StringComparison.Ordinal), $"{operation} should run: {answer}");
    }

    /// <summary>
    /// Defines the Lua function Answer anew for each operation and then calls it. Both happen
    /// inside the try, so arguments that do not parse become an error text just like a call that
    /// fails; exceptions of other kinds reach the caller.
    /// </summary>
    private static string AnswerOf(ScriptOperation operation)
    {
        try
        {
            Script($"function Answer() return Told({operation.Facade}.{operation.Name}({GameApiBook.ArgumentsOf(operation)})) end");
            return Util.Invoke<string>("Answer") ?? "";
        }
        catch (ScriptException error)
        {
            return $"error {error.Message}";
        }
    }
}
