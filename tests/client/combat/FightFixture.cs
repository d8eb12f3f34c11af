/*
 * Sets up fights for tests on top of an EntityFixture, adding Lua functions that answer the
 * client's calls and log them. Construct it before using the static members, since they reach
 * shared managers. A test adds enemies, lets frames pass and reads the log through Told.
 */
using System.Numerics;
using Client.Combat;
using Client.Entity;
using Client.Script;
using Engine;
using PBProto;

namespace Tests;

/// <summary>An <see cref="EntityFixture"/> whose scripts take ids from 100 on for enemies, and note the codes and targets that they are told.</summary>
public sealed class FightFixture : IDisposable
{
    public const int FirstEnemy = 100;
    public const float Frame = 0.02f;

    /// <summary>
    /// The log is local to the chunk, so scripts reach it through these functions. Relation 2
    /// starts at id 100, the value of FirstEnemy; keep both in step.
    /// </summary>
    private const string Scripts = """
        local told = {}
        function CallMethodFromCS.GetUserRelationType(id) return id >= 100 and 2 or 0 end
        function CallMethodFromCS.IsInBossRange(x) return x > 50 end
        function CallMethodFromCS.UpdateEntityTargetID(id) table.insert(told, "target " .. id) end
        function CallMethodFromCS.ParseMsgCode(code) table.insert(told, "code " .. code) end
        function CallMethodFromCS.Told() return table.concat(told, ", ") end
        """;

    private readonly EntityFixture _entities;

    public FightFixture(string rows = "", params (string Name, string Text)[] documents)
    {
        _entities = new EntityFixture(rows, documents);
        _entities.Scripts.Manager.LoadLuaContent(Scripts, "fights");
    }

    public static UserEntity User => EntityFixture.Entities.userEntity!;

    public static UserTargetMgr Targets => UserTargetMgr.GetInstance();

    public static string Told => Util.Invoke<string>("CallMethodFromCS.Told") ?? "";

    public static EntityFixture.Puppet AddEnemy(int number, Vector3 place, EEntityType kind = EEntityType.NPC)
        => EntityFixture.Add(FirstEnemy + number, kind, place, (PBEntityData record) => record.can_select = true);

    public static void Pass(float seconds)
    {
        // Rounding keeps float error from changing the frame count: 0.1 s gives 5 frames.
        for (int i = 0; i < MathF.Round(seconds / Frame); i++)
            FrameLoop.RunFrame(Frame);
    }

    public void Dispose() => _entities.Dispose();
}
