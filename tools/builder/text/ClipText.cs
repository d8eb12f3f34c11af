using Engine;
using Engine.Animation;
using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>
/// Reads animation clips, which consist of curves (see <see cref="CurveText"/>) and events:
/// <code>
/// clip wave {
///   loops: true
///   curve Arm/Hand localEulerAngles.z { keys: [[0, 0], [0.5, 40], [1, 0]]  smooth: true }   // "." is the animated object itself
///   curve Lamp Light intensity { keys: [[0, 1], [1, 0]] }                                   // any numeric value of a component
///   event { time: 0.5  method: PlaySound  argument: "step" }
/// }
/// </code>
/// </summary>
internal sealed class ClipText : AssetText
{
    private static readonly HashSet<string> s_places = new(
        from place in (string[])["localPosition", "localRotation", "localEulerAngles", "localScale"]
        from part in place == "localRotation" ? "xyzw" : "xyz"
        select $"{place}.{part}", StringComparer.OrdinalIgnoreCase);

    public override string Word => "clip";

    public override void Read(SourceItem item, TextBundle into)
    {
        var clip = new AnimationClip(item.TakeName());
        foreach (var part in item.Value.TakeBlock())
        {
            switch (part.Key)
            {
                case "loops": clip.Loops = FieldText.ReadTruth(part.Value); break;
                case "movesRoot": clip.MovesRoot = FieldText.ReadTruth(part.Value); break;
                case "length": clip.Length = (float)part.Value.TakeNumber(); break;
                case "curve": AddCurve(clip, part); break;
                case "event": clip.AddEvent(ReadEvent(part)); break;
                default: throw part.Mistake($"a clip has no \"{part.Key}\"");
            }
        }
        into.Writer.Add(clip);
    }

    private static void AddCurve(AnimationClip clip, SourceItem part)
    {
        var (path, component, property) = part.Words switch
        {
            [var p, var place] => (p, ClipCurve.Transform, place),
            [var p, var c, var member] => (p, c, member),
            _ => throw part.Mistake("a curve needs the path of an object, perhaps a component, and a property"),
        };
        if (FindMistake(component, property) is { } mistake)
            throw part.Mistake(mistake);
        clip.SetCurve(path == "." ? "" : path, component, property, CurveText.Read(part.Value));
    }

    /// <summary>
    /// Returns what is wrong with a curve's property. Whether the object exists can't be checked, because that depends on the model that plays the
    /// clip.
    /// </summary>
    private static string? FindMistake(string component, string property)
    {
        if (component == ClipCurve.SceneObject)
            return property == ClipCurve.Active ? null : $"an object has only \"{ClipCurve.Active}\" that a curve can switch";
        if (component == ClipCurve.Transform)
            return s_places.Contains(property) ? null : $"a place has no number \"{property}\"; there are {string.Join(", ", s_places)}";

        // A curve may name a base class. Then one of the derived classes must have the number.
        var classes = ContentClasses.All.Where(type => typeof(Component).IsAssignableFrom(type) && IsOfClass(type, component)).ToList();
        if (classes.Count == 0)
            return $"there is no component class \"{component}\"";
        return classes.Exists(type => NumberMember.IsIn(type, property)) ? null : $"{component} has no number \"{property}\"";
    }

    private static bool IsOfClass(Type? type, string name) => type != null && (type.Name == name || IsOfClass(type.BaseType, name));

    private static ClipEvent ReadEvent(SourceItem part)
    {
        float time = 0;
        string method = "";
        CallArgument argument = default;
        foreach (var item in part.Value.TakeBlock())
        {
            switch (item.Key)
            {
                case "time": time = (float)item.Value.TakeNumber(); break;
                case "method": method = item.Value.Take("a method"); break;
                case "argument": argument = FieldText.ReadArgument(item.Value); break;
                default: throw item.Mistake($"an event has no \"{item.Key}\"");
            }
        }
        return method.Length > 0 ? new ClipEvent(time, method, argument) : throw part.Mistake("an event needs its method");
    }
}
