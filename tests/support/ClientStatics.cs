using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Client.Core;
using Client.Update;

namespace Tests;

/// <summary>The first values of the client's static fields: singletons, registries and tunables.</summary>
public static class ClientStatics
{
    private const BindingFlags OwnStatics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static Action[] s_restorers = [];

    /// <summary>Called once, before any test.</summary>
    public static void Remember()
    {
        LayerNames.Define();
        s_restorers = [.. ClientTypes().SelectMany(type => type.GetFields(OwnStatics)).Select(RestorerOf).OfType<Action>()];
        Restore();
    }

    public static void Restore()
    {
        Array.ForEach(s_restorers, restore => restore());

        // A client takes itself for a micro client until its server has said otherwise, and most tests have no server.
        MiniClientManager.GetInstance().m_IsMiniClient = false;

        // Game time flies here, the disk doesn't: a load is not given up because a machine has much else to do.
        BaseLoader.s_MaxLoadTime = 10_000;
    }

    // A singleton's instance stands in its generic base class.
    private static IEnumerable<Type> ClientTypes()
    {
        var client = typeof(SolenGame).Assembly;
        return client.GetTypes()
            .Where(type => !type.ContainsGenericParameters && !type.IsEnum && !type.IsDefined(typeof(CompilerGeneratedAttribute)) && type.Name[0] != '<')
            .SelectMany(WithBases)
            .Where(type => type.Assembly == client)
            .Distinct();
    }

    private static IEnumerable<Type> WithBases(Type type) => type.BaseType is { } parent ? WithBases(parent).Append(type) : [type];

    private static Action? RestorerOf(FieldInfo field)
    {
        if (field.IsLiteral || field.FieldType.IsPointer || field.FieldType.IsFunctionPointer)
            return null;

        object? first = field.GetValue(null);
        Action? content = ContentRestorerOf(first);
        return field.IsInitOnly ? content : content + (() => field.SetValue(null, first));
    }

    private static Action? ContentRestorerOf(object? value)
    {
        if (value is Array array)
        {
            var copy = (Array)array.Clone();
            return () => Array.Copy(copy, array, copy.Length);
        }

        bool isEmpty = value is IEnumerable items and not string && !items.GetEnumerator().MoveNext();
        return isEmpty ? value!.GetType().GetMethod("Clear", Type.EmptyTypes)?.CreateDelegate<Action>(value) : null;
    }
}
