using System.Collections;
using Engine.Scripting;
using Tools.ScriptApi;

namespace Watched;

/// <summary>A script calls every operation of the game's facades, first without a player and then in the world.</summary>
public sealed class GameApiSweepScene : ClientScene
{
    private const int Training = 1003;

    // These end the session, leave the scene, reach outside the client or write an error by design.
    private static readonly string[] s_LeftOut =
    [
        "QuitGame", "ReloadScene", "SetGameActiveState", "CheckOperConfUpdate", "PrintHeight", "ShowServerObs", "ExecuteTaskDungeon1Action",
        "CustomHeadTakePhoto", "CustomHeadPickFromAlbum", "OpenDialogSelVideo",
    ];

    public override double FrameTime => 1 / 30.0;

    protected override IEnumerator Steps()
    {
        var operations = ScriptApiList.Read(Path.Combine(ProjectFolder.Root, "client/script/script_api.txt"))
            .Where(operation => operation is { Facade: "CallHostFromLua" or "EntityManagerToLua", IsInstance: false } && !s_LeftOut.Contains(operation.Name))
            .ToArray();
        // The motion capture is given an empty address.
        Watch.ExpectError("Not an address that can be requested");
        yield return ReachLogin();
        Run("the neutral answers", """
            local host, entities = CallHostFromLua, EntityManagerToLua
            assert(host.GetEntityPos(7) == nil and host.GetEntityPosition(7, 1, 1, 1) == 0 and not pcall(host.PrintHeight))
            assert(entities.GetEntityAniState(7, 0) == -1 and entities.GetPetSkillCDTime(1) == -1 and entities.EntityIsInCamera(7))
            assert(host.ReplaceSpaceToNoBreak('a b') == 'a\194\160b')
            local id, key = NetManagerToLua.getQQPCOpenID()
            assert(id == '' and key == '')
            """);
        foreach (var operation in operations)
            Call(operation, number: 0);

        yield return EnterWorld(Training);
        foreach (var section in operations.GroupBy(operation => operation.Section))
        {
            // The player's id makes those that take an entity do their work; as anything else it is an unknown id.
            foreach (var operation in section)
                Call(operation, number: operation.Facade == "EntityManagerToLua" || section.Key.Contains("ntity") ? Me.Id : 0);
            yield return Watch.Frames(2);
        }
    }

    private void Call(ScriptOperation operation, int number)
    {
        var arguments = operation.Parameters.Select((kind, place) => kind.Replace("out ", "") switch
        {
            "bool" => "false",
            "string" => operation.Name == "SetEntityState" ? "'Pao'" : "''",
            "function" => "function() end",
            "float" => "1",
            var array when array.EndsWith(']') => "{}",
            _ => place == 0 ? $"{number}" : "0",
        });
        Run(operation.Name, $"{operation.Facade}.{operation.Name}({string.Join(", ", arguments)})");
    }

    private void Run(string what, string script)
    {
        try
        {
            Script(script);
        }
        catch (ScriptException error)
        {
            Watch.Check(false, $"{what} should run: {error.Message}");
        }
    }
}
