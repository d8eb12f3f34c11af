/*
 * Two coroutines walk through the XML documents and the sheets listed in preload_sheet_cfg and ask
 * the configuration managers for each. They pause between pieces so that frames go on, and report
 * how far they are in mProgressXml and mProgressSheet.
 */
using System.Collections;

namespace Client.Core;

/// <summary>Reads configuration ahead, so that it costs nothing in play.</summary>
public sealed partial class GameInitController
{
    private const int FRAME_SHEET_COUNT = 5;

    private IEnumerator PreloadDocuments()
    {
        var names = XmlCfgManager.GetInstance().GetAllXmlList();
        if (names.Count == 0)
            yield break;
        yield return null;
        yield return null;
        for (int i = 0; i < names.Count; i++)
        {
            // A document that fails is logged and the next one follows. The yield stands outside
            // because C# allows none in a try block that has a catch.
            try
            {
                XmlCfgManager.GetInstance().GetXmlConfigByName<WireRecord>(names[i]);
            }
            catch (Exception exception)
            {
                Log.Warning($"{names[i]}\n{exception}");
            }
            mProgressXml = (i + 1f) / names.Count;
            yield return null;
        }
    }

    private IEnumerator PreloadSheets()
    {
        var rows = XmlCfgManager.GetInstance().GetXmlConfigByName<CfgPreloadSheetConfig>("preload_sheet_cfg")?.sheet_info;
        // Without the document or its list, rows is null, the comparison in the loop is false and
        // nothing is read.
        for (int i = 0; i < rows?.Count; i++)
        {
            // Set before the row is read, so it ends below 1: with 10 rows the last value is 0.9.
            mProgressSheet = (float)i / rows.Count;
            var row = rows[i];
            if (row is { sheet_id: not 0, sheet_type: { } typeName, sheet_name: { } sheet } && RecordClasses.Find(typeName) is { } type)
                SheetCfgManager.GetInstance().GetSheetConfigByID(row.sheet_id, sheet, type);
            // Pauses after rows 0, 5, 10 and so on, counting skipped rows as well.
            if (i % FRAME_SHEET_COUNT == 0)
                yield return null;
        }
    }
}
