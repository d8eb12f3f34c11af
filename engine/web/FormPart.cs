namespace Engine.Web;

/// <summary>One part of a multipart form. With a file name it is a file, otherwise a plain field.</summary>
public sealed record FormPart(string Name, byte[] Bytes, string? FileName = null, string? ContentType = null)
{
    public FormPart(string name, string text) : this(name, System.Text.Encoding.UTF8.GetBytes(text))
    {
    }
}
