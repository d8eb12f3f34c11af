/*
 * Carries a name, by which Controller picks the command or views, together with an optional body
 * and type.
 */
namespace Client.Script;

/// <summary>A message for a command or a view.</summary>
public sealed class Message(string name, object? body = null, string? type = null)
{
    private readonly string m_name = name;
    private string? m_type = type;
    private object? m_body = body;

    public string Name => m_name;

    public string? Type { get => m_type; set => m_type = value; }

    /// <summary>
    /// Views receive the same object one after another, so a change made by one is seen by the
    /// next.
    /// </summary>
    public object? Body { get => m_body; set => m_body = value; }
}
