using System.Text;
using Engine.Scripting;

namespace Client.Script;

/// <summary>The configuration folder in the system's own encoding, for scripts that hand it to native code.</summary>
[ScriptClass("UtilManual")]
public static class UtilManual
{
    public static byte[] PBDataPathEx
    {
        get
        {
            Log.Info("encoding:" + Encoding.Default.EncodingName);
            return Encoding.Default.GetBytes(Util.PBDataPath);
        }
    }
}
