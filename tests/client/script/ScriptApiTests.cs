/*
 * Has ScriptApiList compare the operations offered to scripts with script_api.txt, and shows every
 * difference when the test fails.
 */
using Sample;
using Tools.ScriptApi;

namespace Tests;

public sealed class ScriptApiTests
{
    [Fact]
    public void OperationsHaveTheFormThatScriptsRelyOn()
    {
        string differences = string.Join('\n', new ScriptApiList(Path.Combine(ProjectFolder.Root, "client/script/script_api.txt")).Differences);
        Assert.True(differences.Length == 0, differences);
    }
}
