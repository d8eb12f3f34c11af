using System.Text;
using Engine.Scripting;

namespace Client.Script;

/// <summary>Gives scripts the configuration folder as bytes in the encoding of the operating system, for native code.</summary>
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
