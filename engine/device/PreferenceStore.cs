using System.Diagnostics;
using System.Globalization;
using System.Text.Json;

namespace Engine.Device;

/// <summary>
/// Stores numbers and texts by name in a small file. To save, a complete new file is written and then replaces the old one, so the file is never
/// incomplete, even if the program is killed. The previous file is kept in case the computer crashes. Several running programs can share the file:
/// each only saves its own changes.
/// </summary>
public sealed class PreferenceStore(string file)
{
    /// <summary>How long a save waits for another program that is saving. Normally that only takes a few milliseconds.</summary>
    private static readonly TimeSpan s_longestWait = TimeSpan.FromSeconds(2);

    private readonly Lock _gate = new();
    private readonly HashSet<string> _changed = new(StringComparer.Ordinal);
    private Dictionary<string, object>? _values;

    private string Newer => file + ".new";
    private string Previous => file + ".old";
    private string Copying => file + ".copy";

    /// <summary>Returns the value with this key, or the fallback when there is none of this type.</summary>
    public T Read<T>(string key, T fallback) where T : notnull
    {
        lock (_gate)
            return Values().TryGetValue(key, out object? value) && value is T right ? right : fallback;
    }

    public void Write(string key, int value) => Set(key, value);

    public void Write(string key, float value) => Set(key, value);

    public void Write(string key, string value) => Set(key, value);

    public bool Has(string key)
    {
        lock (_gate)
            return Values().ContainsKey(key);
    }

    public void Remove(string key)
    {
        lock (_gate)
            if (Values().Remove(key))
                _changed.Add(key);
    }

    /// <summary>Reads the file again, to get the changes of other programs. Unsaved changes of this program are kept.</summary>
    public void Renew()
    {
        lock (_gate)
            _values = Merge();
    }

    /// <summary>Writes the changes to the file. Returns false when that fails; the changes then stay in memory.</summary>
    public bool Save()
    {
        lock (_gate)
        {
            if (_changed.Count == 0)
                return true;
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
                using var turn = AwaitTurn();
                _values = Merge();
                File.WriteAllBytes(Newer, Encode(_values));
                if (Load(file) is { } previous)
                {
                    // What was removed may be a secret, so the previous file forgets it too.
                    foreach (string key in _changed.Where(key => !_values.ContainsKey(key)))
                        previous.Remove(key);

                    // Written in two steps, so that another program never reads an incomplete file.
                    File.WriteAllBytes(Copying, Encode(previous));
                    File.Move(Copying, Previous, overwrite: true);
                }
                File.Move(Newer, file, overwrite: true);
                _changed.Clear();
                return true;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Exception(e, $"saving preferences to {file}");
                return false;
            }
        }
    }

    /// <summary>The waiting time is limited, in case another program hangs while it is saving.</summary>
    private ProgramTurn AwaitTurn()
    {
        var turn = new ProgramTurn(file + ".lock");
        for (long began = Stopwatch.GetTimestamp(); !turn.TryTake() && Stopwatch.GetElapsedTime(began) < s_longestWait;)
            Thread.Sleep(1);
        return turn;
    }

    private void Set(string key, object value)
    {
        lock (_gate)
        {
            if (Values().TryGetValue(key, out object? old) && old.Equals(value))
                return;
            Values()[key] = value;
            _changed.Add(key);
        }
    }

    private Dictionary<string, object> Values() => _values ??= Load(file) ?? Load(Previous) ?? [];

    /// <summary>
    /// Returns the values of the file with the changes of this program. If the file is missing or damaged, returns only the values in memory.
    /// </summary>
    private Dictionary<string, object> Merge()
    {
        var own = Values();
        if (Load(file) is not { } merged)
            return own;
        foreach (string key in _changed)
            if (own.TryGetValue(key, out object? value))
                merged[key] = value;
            else
                merged.Remove(key);
        return merged;
    }

    private static Dictionary<string, object>? Load(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return Decode(File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException or InvalidOperationException or FormatException
            or KeyNotFoundException or ArgumentException)
        {
            Log.Exception(e, $"reading preferences from {path}");
            return null;
        }
    }

    // Each type has its own section, so that the integer 1 and the float 1 can be distinguished. Floats are stored as texts, because JSON can't
    // represent infinity.
    private static byte[] Encode(Dictionary<string, object> values)
    {
        using var buffer = new MemoryStream();
        using (var json = new Utf8JsonWriter(buffer, new JsonWriterOptions { Indented = true }))
        {
            json.WriteStartObject();
            json.WriteStartObject("ints");
            foreach (var (key, value) in values)
                if (value is int number)
                    json.WriteNumber(key, number);
            json.WriteEndObject();
            json.WriteStartObject("floats");
            foreach (var (key, value) in values)
                if (value is float number)
                    json.WriteString(key, number.ToString("R", CultureInfo.InvariantCulture));
            json.WriteEndObject();
            json.WriteStartObject("texts");
            foreach (var (key, value) in values)
                if (value is string text)
                    json.WriteString(key, text);
            json.WriteEndObject();
            json.WriteEndObject();
        }
        return buffer.ToArray();
    }

    private static Dictionary<string, object> Decode(byte[] bytes)
    {
        var values = new Dictionary<string, object>(StringComparer.Ordinal);
        using JsonDocument json = JsonDocument.Parse(bytes);
        foreach (JsonProperty entry in json.RootElement.GetProperty("ints").EnumerateObject())
            values[entry.Name] = entry.Value.GetInt32();
        foreach (JsonProperty entry in json.RootElement.GetProperty("floats").EnumerateObject())
            values[entry.Name] = float.Parse(entry.Value.GetString()!, CultureInfo.InvariantCulture);
        foreach (JsonProperty entry in json.RootElement.GetProperty("texts").EnumerateObject())
            if (entry.Value.GetString() is { } text)
                values[entry.Name] = text;
        return values;
    }
}
