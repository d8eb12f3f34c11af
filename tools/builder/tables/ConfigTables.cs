using Client.Config;
using Tools.Builder.Text;

namespace Tools.Builder.Tables;

/// <summary>
/// Reads the authored tables of a game and packs them into the configuration databases. Rows can be in any number of files below "sheets". Each
/// document has its own file with its name below "documents". A folder with the same name can contain further parts of the document: lists are
/// joined, records are merged, and of a value that is set twice the last one counts.
/// </summary>
public sealed class ConfigTables
{
    /// <summary>Lower numbers are reserved for tables that choose their own, such as the message codes.</summary>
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

    /// <summary>Returns the number with which scripts read the rows of a class from the database.</summary>
    public static ushort TypeIndexOf(string className)
        => s_typeIndexes[(Schema.Shared.FindClass(className) ?? throw new ArgumentException($"There is no class {className}.")).FullName];

    /// <summary>Reads all tables below a folder.</summary>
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

        // When the data of two records is joined, it is read as one merged record.
        _documents[name] = piece with { Payload = [.. before.Payload ?? [], .. piece.Payload] };
    }

    /// <summary>Checks that each document exists under the name that the client uses.</summary>
    /// <exception cref="SourceException">A document has another name.</exception>
    public void CheckDocumentNames()
    {
        foreach (var (name, document) in _documents)
            if (document.Class.Attributes["document"] is { } wanted && !_documents.ContainsKey(wanted))
                throw new SourceException(_documentPlaces[name].File, _documentPlaces[name].Line, $"the client looks for this document under the name \"{wanted}\", not \"{name}\"");
    }

    /// <summary>Returns a row with this id as a new record.</summary>
    public T? FindRow<T>(int id) where T : WireRecord, new()
    {
        ushort index = s_typeIndexes[Schema.Shared.ClassOf(typeof(T)).FullName];
        byte[]? payload =
            _sheets.GetValueOrDefault(GameConfigConst.IntSheetNameStr)?.Find(row => row.Id == id && row.Record.TypeIndex == index).Record.Payload;
        return payload == null ? null : WireRecord.Decode<T>(payload);
    }

    public T? FindDocument<T>(string name) where T : WireRecord, new()
        => _documents.TryGetValue(name, out TableRow document) ? WireRecord.Decode<T>(document.Payload) : null;

    /// <summary>Writes both databases into a folder.</summary>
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

    /// <summary>Returns false if the row already exists.</summary>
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
