namespace Engine.Web;

/// <summary>One part of a multipart form: a plain field, or a file's bytes when it has a file name.</summary>
public sealed record FormPart(string Name, byte[] Bytes, string? FileName = null, string? ContentType = null)
{
    public FormPart(string name, string text) : this(name, System.Text.Encoding.UTF8.GetBytes(text))
    {
    }
}
