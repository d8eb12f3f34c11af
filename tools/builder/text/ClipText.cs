using Engine;
using Engine.Animation;

namespace Tools.Builder.Text;

/// <summary>
/// Movement with curves (see <see cref="CurveText"/>) and events:
/// <code>
/// clip wave {
///   loops: true
///   curve Arm/Hand localEulerAngles.z { keys: [[0, 0], [0.5, 40], [1, 0]]  smooth: true }   // "." is the playing object itself
///   curve Lamp Light intensity { keys: [[0, 1], [1, 0]] }                                   // any number of a component
///   event { time: 0.5  method: PlaySound  argument: "step" }
/// }
/// </code>
/// </summary>
internal sealed class ClipText : AssetText
{
    public override string Word => "clip";

    public override void Read(SourceItem item, TextBundle into)
    {
        var clip = new AnimationClip(item.TakeName());
        foreach (var part in item.Value.TakeBlock())
        {
            switch (part.Key)
            {
                case "loops": clip.Loops = part.Value.Text == "true"; break;
                case "movesRoot": clip.MovesRoot = part.Value.Text == "true"; break;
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
        clip.SetCurve(path == "." ? "" : path, component, property, CurveText.Read(part.Value));
    }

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
