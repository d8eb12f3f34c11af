using Client.Config;
using Tools.Builder.Text;

namespace Tools.Builder.Tables;

/// <summary>
/// Gathers the authored tables of a game and packs them into the configuration databases. Rows stand in any number of
/// files below "sheets", each document in a file of its name below "documents". A folder of that name holds further pieces of the
/// document: their lists are joined, their records merged, and of a value that stands twice the last one counts.
/// </summary>
public sealed class ConfigTables
{
    /// <summary>Indexes below this one are left to tables that choose their own, as message codes do.</summary>
    private const int FirstTypeIndex = 1000;

    private static readonly Dictionary<string, ushort> s_typeIndexes = Schema.Shared.Classes
        .Where(one => one.Namespace == Schema.RecordNamespace)
        .Select((one, place) => (one.FullName, Index: (ushort)(FirstTypeIndex + place)))
        .ToDictionary(pair => pair.FullName, pair => pair.Index);

    private readonly Dictionary<string, List<(int Id, PackedRecord Record)>> _sheets = [];
    private readonly HashSet<(string Sheet, int Id, ushort TypeIndex)> _rowKeys = [];
    private readonly SortedDictionary<ushort, string> _sheetTypes = [];
    private readonly SortedDictionary<string, TableRow> _documents = new(StringComparer.Ordinal);
    private readonly Dictionary<string, (string File, int Line)> _documentPlaces = [];

    /// <summary>The index under which scripts ask the sheet database for rows of a class.</summary>
    public static ushort TypeIndexOf(string className)
        => s_typeIndexes[(Schema.Shared.FindClass(className) ?? throw new ArgumentException($"There is no class {className}.")).FullName];

    /// <summary>Reads every table below the folder.</summary>
    public void AddFolder(string folder)
    {
        foreach (string file in SourceFiles.In(Path.Combine(folder, "sheets"), "*.txt"))
            AddSheetText(file, File.ReadAllText(file));

        string documents = Path.Combine(folder, "documents");
        foreach (string file in SourceFiles.In(documents, "*.txt", SearchOption.TopDirectoryOnly))
            AddDocumentText(file, File.ReadAllText(file));
        foreach (string pieces in Directory.Exists(documents) ? Directory.GetDirectories(documents) : [])
            foreach (string file in SourceFiles.In(pieces, "*.txt", SearchOption.TopDirectoryOnly))
                AddDocumentPiece(Path.GetFileName(pieces), file, File.ReadAllText(file));
    }

    public void AddSheetText(string file, string text)
    {
        TableReader table = TableReader.Read(file, text);
        string sheet = table.Notes.GetValueOrDefault("sheet", GameConfigConst.IntSheetNameStr);
        ushort? ownIndex = table.Notes.TryGetValue("type", out string? type) ? ushort.Parse(type) : null;
        foreach (TableRow row in table.Rows)
        {
            int id = row.Id ?? throw new SourceException(file, row.Line, $"a row of {row.Class.Name} has no id");
            if (!AddRow(sheet, id, row.Class, row.Payload, ownIndex))
                throw new SourceException(file, row.Line, $"the sheet {sheet} has two rows {row.Class.Name} {id}");
        }
    }

    public void AddDocumentText(string file, string text) => AddDocumentPiece(Path.GetFileNameWithoutExtension(file), file, text);

    private void AddDocumentPiece(string name, string file, string text)
    {
        if (TableReader.Read(file, text).Rows is not [{ Id: null } piece])
            throw new SourceException(file, 1, "a document is one record without an id");
        if (_documents.TryGetValue(name, out TableRow before) && before.Class != piece.Class)
            throw new SourceException(file, 1, $"the document {name} is a {before.Class.Name}");

        _documentPlaces.TryAdd(name, (file, piece.Line));

        // Payloads that follow each other read as one merged record.
        _documents[name] = piece with { Payload = [.. before.Payload ?? [], .. piece.Payload] };
    }

    /// <summary>Finds a document that the client looks for under another name, where it has none.</summary>
    /// <exception cref="SourceException">There is one.</exception>
    public void CheckDocumentNames()
    {
        foreach (var (name, document) in _documents)
            if (document.Class.Attributes["document"] is { } wanted && !_documents.ContainsKey(wanted))
                throw new SourceException(_documentPlaces[name].File, _documentPlaces[name].Line, $"the client looks for this document under the name \"{wanted}\", not \"{name}\"");
    }

    /// <summary>A row of the sheet with whole-number ids, as a record of the caller's own.</summary>
    public T? FindRow<T>(int id) where T : WireRecord, new()
    {
        ushort index = s_typeIndexes[Schema.Shared.ClassOf(typeof(T)).FullName];
        byte[]? payload =
            _sheets.GetValueOrDefault(GameConfigConst.IntSheetNameStr)?.Find(row => row.Id == id && row.Record.TypeIndex == index).Record.Payload;
        return payload == null ? null : WireRecord.Decode<T>(payload);
    }

    public T? FindDocument<T>(string name) where T : WireRecord, new()
        => _documents.TryGetValue(name, out TableRow document) ? WireRecord.Decode<T>(document.Payload) : null;

    /// <summary>Writes both databases into the folder.</summary>
    public void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        using (FileStream file = File.Create(Path.Combine(folder, GameConfigConst.SheetConfigFileName)))
        {
            var sheets = _sheets.OrderBy(sheet => sheet.Key, StringComparer.Ordinal)
                .Select(sheet => (sheet.Key, sheet.Value.AsEnumerable())).ToList();
            DatabaseWriter.WriteSheets(file, GameConfigConst.SheetConfigFileName, sheets, [.. _sheetTypes.Select(type => (type.Key, type.Value))]);
        }

        using (FileStream file = File.Create(Path.Combine(folder, GameConfigConst.XmlConfigFileName)))
        {
            List<string> types = [.. _documents.Values.Select(document => document.Class.FullName).Distinct()];
            var documents = _documents.Select(document =>
                (document.Key, new PackedRecord((ushort)types.IndexOf(document.Value.Class.FullName), document.Value.Payload))).ToList();
            DatabaseWriter.WriteDocuments(file, GameConfigConst.XmlConfigFileName, documents, types);
        }
    }

    /// <summary>False when there is such a row already.</summary>
    private bool AddRow(string sheet, int id, SchemaClass schema, byte[] payload, ushort? ownIndex)
    {
        ushort index = ownIndex ?? s_typeIndexes[schema.FullName];
        _sheetTypes[index] = schema.FullName;

        if (!_rowKeys.Add((sheet, id, index)))
            return false;
        if (!_sheets.TryGetValue(sheet, out var rows))
            _sheets.Add(sheet, rows = []);
        rows.Add((id, new PackedRecord(index, payload)));
        return true;
    }
}
