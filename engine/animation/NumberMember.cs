using System.Linq.Expressions;
using System.Reflection;

namespace Engine.Animation;

/// <summary>
/// Reads and writes a number, a switch, or one component of a vector or colour, given by name. It works with public properties and authored fields of
/// any class. The access code is compiled once for each class and name.
/// </summary>
public sealed class NumberMember
{
    private const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.IgnoreCase;

    private static readonly Dictionary<(Type, string), NumberMember?> s_members = [];

    internal static readonly NumberMember ActiveSwitch = new(
        static o => ((SceneObject)o).ActiveSelf ? 1 : 0,
        static (o, value) => ((SceneObject)o).SetActive(value >= 0.5f));

    private readonly Func<object, float> _get;
    private readonly Action<object, float> _set;

    private NumberMember(Func<object, float> get, Action<object, float> set)
    {
        _get = get;
        _set = set;
    }

    public float Get(object target) => _get(target);

    public void Set(object target, float value) => _set(target, value);

    /// <summary>
    /// Finds a member by name. A component of a vector or colour follows after a dot, as in "Colour.r". Returns null when there is no such number.
    /// </summary>
    public static NumberMember? Find(object target, string name)
    {
        if (target is INamedNumbers numbers)
            if (numbers.IndexOfNumber(name) is >= 0 and var index)
                return new NumberMember(o => ((INamedNumbers)o).GetNumber(index), (o, value) => ((INamedNumbers)o).SetNumber(index, value));

        return Find(target.GetType(), name);
    }

    /// <summary>
    /// True when objects of this class can have such a member. For classes that implement <see cref="INamedNumbers"/> any name is possible.
    /// </summary>
    public static bool IsIn(Type type, string name) => type.IsAssignableTo(typeof(INamedNumbers)) || Find(type, name) != null;

    private static NumberMember? Find(Type type, string name)
    {
        if (!s_members.TryGetValue((type, name), out var member))
            s_members[(type, name)] = member = Compile(type, name);
        return member;
    }

    private static NumberMember? Compile(Type type, string name)
    {
        var target = Expression.Parameter(typeof(object));
        var value = Expression.Parameter(typeof(float));
        string[] steps = name.Split('.');
        if (steps.Length > 2 || FindMember(type, steps[0]) is not { } member)
            return null;

        var whole = Expression.MakeMemberAccess(Expression.Convert(target, member.DeclaringType!), member);
        if (steps.Length == 1)
        {
            if (!IsNumber(whole.Type))
                return null;
            return new NumberMember(
                Expression.Lambda<Func<object, float>>(ToFloat(whole), target).Compile(),
                Expression.Lambda<Action<object, float>>(Expression.Assign(whole, FromFloat(value, whole.Type)), target, value).Compile());
        }

        if (!whole.Type.IsValueType || FindPart(whole.Type, steps[1]) is not { } part)
            return null;
        var copy = Expression.Variable(whole.Type);
        var partOfCopy = Expression.MakeMemberAccess(copy, part);
        var set = Expression.Block(
            [copy],
            Expression.Assign(copy, whole),
            Expression.Assign(partOfCopy, FromFloat(value, partOfCopy.Type)),
            Expression.Assign(whole, copy));
        return new NumberMember(
            Expression.Lambda<Func<object, float>>(ToFloat(Expression.MakeMemberAccess(whole, part)), target).Compile(),
            Expression.Lambda<Action<object, float>>(set, target, value).Compile());
    }

    private static MemberInfo? FindMember(Type? type, string name)
    {
        for (; type != null && type != typeof(object); type = type.BaseType)
        {
            if (type.GetProperty(name, Instance | BindingFlags.DeclaredOnly) is { GetMethod.IsPublic: true, SetMethod.IsPublic: true } property)
                return property;
            if (type.GetField(name, Instance | BindingFlags.DeclaredOnly) is { IsInitOnly: false } field && (field.IsPublic || field.IsDefined(typeof(AuthoredAttribute))))
                return field;
        }
        return null;
    }

    private static MemberInfo? FindPart(Type type, string name)
    {
        MemberInfo? part = type.GetField(name, Instance);
        part ??= type.GetProperty(name, Instance) is { CanWrite: true } property ? property : null;
        return part != null && IsNumber(part is FieldInfo f ? f.FieldType : ((PropertyInfo)part).PropertyType) ? part : null;
    }

    private static bool IsNumber(Type type)
        => type == typeof(float) || type == typeof(double) || type == typeof(int) || type == typeof(bool) || type == typeof(byte) || type.IsEnum;

    private static Expression ToFloat(Expression member) => member.Type == typeof(bool)
        ? Expression.Condition(member, Expression.Constant(1f), Expression.Constant(0f))
        : Expression.Convert(member, typeof(float));

    private static Expression FromFloat(Expression value, Type type) => type == typeof(bool)
        ? Expression.GreaterThanOrEqual(value, Expression.Constant(0.5f))
        : Expression.Convert(value, type);
}

/// <summary>A component whose numbers have their own names, such as the blend shapes of a mesh.</summary>
public interface INamedNumbers
{
    /// <summary>Returns -1 when there is no number with this name.</summary>
    int IndexOfNumber(string name);

    float GetNumber(int index);

    void SetNumber(int index, float value);
}
