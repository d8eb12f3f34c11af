/*
 * Decides how the value of an authored field reaches a copied object. The code compiled by
 * AuthoredClass calls FillInPlace where the target's existing object must stay, and otherwise
 * assigns a plain value directly or the result of Copy. Copy uses a function chosen once per type;
 * arrays, lists and records call back into it for their contents, so nested values follow the same
 * rules.
 */
using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>Copies the values of authored fields, depending on their type.</summary>
internal static class AuthoredValues
{
    /// <summary>True for values that a copy can share with the original.</summary>
    public static bool IsPlain(Type type)
        => type == typeof(string)
        || typeof(Asset).IsAssignableFrom(type)
        || type.IsValueType && !type.IsDefined(typeof(AuthoredAttribute));

    /// <summary>
    /// A reference without a CopyTarget, such as null or an object outside the copied tree, is
    /// returned unchanged.
    /// </summary>
    public static T Redirect<T>(T reference) => reference switch
    {
        SceneObject { CopyTarget: { } copy } => (T)(object)copy,
        Component { CopyTarget: { } copy } => (T)(object)copy,
        _ => reference,
    };
}

/// <summary>The copying function for one type. It is selected once.</summary>
internal static class AuthoredValue<T>
{
    private static readonly Func<T, T> s_copy = ChooseCopy();

    public static T Copy(T value) => value is null ? value : s_copy(value);

    /// <summary>
    /// Changes the content of the target's own object and never assigns the field, which may be
    /// read-only. If either side is null, the target keeps what it has.
    /// </summary>
    public static void FillInPlace(T from, T to)
    {
        if (from is null || to is null)
            return;
        if (to is IFilledInPlace filled)
            filled.FillFrom(from);
        else if (to is IList { IsFixedSize: false } list)
            FillList((IList)Copy(from)!, list);
        else
            AuthoredClass.Of(typeof(T)).CopyFields(from, to);
    }

    private static void FillList(IList from, IList to)
    {
        // The caller has already copied the items. Filling [x] from [a, b] must give [a, b], not
        // [x, a, b].
        to.Clear();
        foreach (var item in from)
            to.Add(item);
    }

    /// <summary>
    /// The order of the tests matters: an asset is also an EngineObject, but it counts as plain and
    /// is shared before the redirecting case is reached. Interfaces are redirected because a
    /// component may be behind them.
    /// </summary>
    private static Func<T, T> ChooseCopy()
    {
        var type = typeof(T);
        if (AuthoredValues.IsPlain(type))
            return static value => value;
        if (typeof(EngineObject).IsAssignableFrom(type) || type.IsInterface)
            return AuthoredValues.Redirect;
        if (type.IsArray)
            return Bind(nameof(CopyArray), type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Bind(nameof(CopyList), type.GetGenericArguments()[0]);
        return type.IsDefined(typeof(AuthoredAttribute)) ? CopyRecord : static value => value;
    }

    private static Func<T, T> Bind(string method, Type item)
        => typeof(AuthoredValue<T>).GetMethod(method, BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(item).CreateDelegate<Func<T, T>>();

    private static TItem[] CopyArray<TItem>(TItem[] from) => Array.ConvertAll(from, AuthoredValue<TItem>.Copy);

    private static List<TItem> CopyList<TItem>(List<TItem> from)
    {
        var copy = new List<TItem>(from.Count);
        foreach (var item in from)
            copy.Add(AuthoredValue<TItem>.Copy(item));
        return copy;
    }

    private static T CopyRecord(T from)
    {
        // A record may have a more specific class than the field is declared with.
        var rules = AuthoredClass.Of(from!.GetType());
        // For a struct this is a box, which CopyFields changes in place and the cast below
        // unboxes.
        object copy = rules.CreateRecord();
        rules.CopyFields(from, copy);
        return (T)copy;
    }
}
