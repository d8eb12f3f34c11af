using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>
/// The authored fields of a class: those marked with <see cref="AuthoredAttribute"/>, or all public ones when the class itself is marked. The code
/// that creates and copies objects is compiled once for each class.
/// </summary>
public sealed class AuthoredClass
{
    private static readonly Dictionary<Type, AuthoredClass> s_classes = [];

    private readonly Dictionary<string, FieldInfo> _byName = new(StringComparer.Ordinal);
    private readonly Lazy<Func<object>> _create;
    private readonly Lazy<Action<object, object>?> _copy;

    private AuthoredClass(Type type)
    {
        Type = type;
        Fields = FieldsOf(type);
        foreach (var field in Fields)
            _byName.TryAdd(NameOf(field), field);
        _create = new(CompileCreate);
        _copy = new(CompileCopy);
    }

    public Type Type { get; }

    /// <summary>The fields of the base class come first, followed by the others in the order of the source code.</summary>
    public IReadOnlyList<FieldInfo> Fields { get; }

    /// <summary>The name of a field in data. For a field that was generated for a property, this is the property's name.</summary>
    public static string NameOf(FieldInfo field) => field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    public FieldInfo? FindField(string name) => _byName.GetValueOrDefault(name);

    public static AuthoredClass Of(Type type)
    {
        lock (s_classes)
        {
            if (!s_classes.TryGetValue(type, out var found))
                s_classes[type] = found = new AuthoredClass(type);
            return found;
        }
    }

    internal Component Create() => (Component)_create.Value();

    /// <summary>Compiles the code for copying in advance. Can be called on any thread.</summary>
    internal void WarmUp()
    {
        _ = _create.Value;
        _ = _copy.Value;
    }

    /// <summary>Creates an object of a nested record class.</summary>
    public object CreateRecord() => _create.Value();

    /// <summary>Copies the values of the authored fields. References to objects in a tree that is being copied are changed to the copies.</summary>
    public void CopyFields(object from, object to) => _copy.Value?.Invoke(from, to);

    private static List<FieldInfo> FieldsOf(Type type)
    {
        var fields = new List<FieldInfo>();
        if (type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType))
            fields.AddRange(Of(parent).Fields);

        bool all = type.IsDefined(typeof(AuthoredAttribute), inherit: false);
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var field in type.GetFields(Own))
            if (field.IsDefined(typeof(AuthoredAttribute)) || all && IsPublic(field, type))
                fields.Add(field);
        return fields;
    }

    private static bool IsPublic(FieldInfo field, Type type) => field.IsPublic || field.Name[0] == '<' && type.GetProperty(NameOf(field))?.SetMethod?.IsPublic == true;

    private Func<object> CompileCreate()
    {
        var body = Expression.Convert(Expression.New(Type), typeof(object));
        return Expression.Lambda<Func<object>>(body).Compile();
    }

    private Action<object, object>? CompileCopy()
    {
        if (Fields.Count == 0)
            return null;

        var from = Expression.Parameter(typeof(object));
        var to = Expression.Parameter(typeof(object));
        var typedFrom = Expression.Variable(Type);
        var typedTo = Expression.Variable(Type);
        var steps = new List<Expression> { Expression.Assign(typedFrom, Expression.Convert(from, Type)) };
        if (!Type.IsValueType)
            steps.Add(Expression.Assign(typedTo, Expression.Convert(to, Type)));

        // A struct must be changed in place. Otherwise the values would be written to a temporary copy.
        Expression target = Type.IsValueType ? Expression.Unbox(to, Type) : typedTo;
        foreach (var field in Fields)
            steps.Add(CopyField(field, Expression.Field(typedFrom, field), Expression.Field(target, field)));
        return Expression.Lambda<Action<object, object>>(Expression.Block([typedFrom, typedTo], steps), from, to).Compile();
    }

    private static Expression CopyField(FieldInfo field, MemberExpression from, MemberExpression to)
    {
        var rules = typeof(AuthoredValue<>).MakeGenericType(field.FieldType);
        if (field.IsInitOnly || typeof(IFilledInPlace).IsAssignableFrom(field.FieldType))
            return Expression.Call(rules.GetMethod(nameof(AuthoredValue<int>.FillInPlace))!, from, to);
        if (AuthoredValues.IsPlain(field.FieldType))
            return Expression.Assign(to, from);
        return Expression.Assign(to, Expression.Call(rules.GetMethod(nameof(AuthoredValue<int>.Copy))!, from));
    }
}

/// <summary>An authored object that its owner creates. When the owner is copied, the content is copied into the existing object.</summary>
public interface IFilledInPlace
{
    void FillFrom(object other);
}
