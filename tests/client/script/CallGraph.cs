using System.Reflection;
using System.Reflection.Emit;

namespace Tests;

/// <summary>Who calls whom in an assembly, and which texts each method uses, read from the compiled code.</summary>
internal sealed class CallGraph
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;
    private const int MethodTable = 0x06, TextTable = 0x70;

    private readonly ILookup<int, MethodBase> _users;
    private readonly ILookup<string, MethodBase> _usersOfText;

    public CallGraph(Module module)
    {
        var uses = module.GetTypes().SelectMany(type => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
            .SelectMany(method => TokensIn(method).Select(token => (Token: token, Method: method))).ToArray();
        _users = uses.Where(use => use.Token >> 24 == MethodTable).ToLookup(use => use.Token, use => use.Method);
        _usersOfText = uses.Where(use => use.Token >> 24 == TextTable).ToLookup(use => module.ResolveString(use.Token), use => use.Method);
    }

    /// <summary>Whether anything that can run uses the text.</summary>
    public bool IsReached(string text) => _usersOfText[text].Any(method => IsReached(method, []));

    private bool IsReached(MethodBase method, HashSet<MethodBase> seen)
        => seen.Add(method) && (BeginsElsewhere(method) || _users[method.MetadataToken].Any(user => IsReached(user, seen)));

    /// <summary>Overrides, constructors, generic code, and what content, scripts and servers call by name.</summary>
    private static bool BeginsElsewhere(MethodBase method)
        => method.IsVirtual || method is ConstructorInfo || method.IsGenericMethod || method.DeclaringType!.IsGenericType
            || method.IsDefined(typeof(Engine.CallableAttribute)) || method.DeclaringType.IsDefined(typeof(Engine.Scripting.ScriptClassAttribute));

    private static IEnumerable<int> TokensIn(MethodBase method)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int i = 1; i + sizeof(int) <= code.Length; i++)
            if (BitConverter.ToInt32(code, i) is var token && token >> 24 == TableFor(code[i - 1]))
                yield return token;
    }

    /// <summary>Taking a method's address has two bytes, of which this sees the second.</summary>
    private static int TableFor(byte code)
        => code == OpCodes.Ldstr.Value ? TextTable
            : code == OpCodes.Call.Value || code == OpCodes.Callvirt.Value || code == OpCodes.Newobj.Value
            || code == (byte)OpCodes.Ldftn.Value || code == (byte)OpCodes.Ldvirtftn.Value ? MethodTable
            : 0;
}
