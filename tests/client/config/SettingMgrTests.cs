/*
 * Checks which value a setting takes at three levels: no document at all, a document without the
 * section, and a section without the value. Open packs a settings text and puts it into the shared
 * document database, which Dispose empties again, so the test without a document really finds
 * none. SettingMgr reads the document late, so the order of the reads within a test matters.
 */
using Client.Config;
using Tools.Builder.Tables;

namespace Tests;

public sealed class SettingMgrTests : IDisposable
{
    public void Dispose()
    {
        XmlCfgManager.GetInstance().Clear();
        XmlDatabase.instance.ResetData();
    }

    [Fact]
    public void WithoutTheDocumentEachSettingHasItsDefault()
    {
        var settings = new SettingMgr();

        Assert.Equal((200, true, float.MaxValue, 37), (settings.limit_player, settings.hide_ui_root, settings.drop_height_limit, settings.pivot_stickbone));
        // This is 0 only while there is no document; with a document that lacks the section it is
        // 1.5, as a test below shows.
        Assert.Equal(0, settings.xp_auto_time);
        Assert.Null(settings.select_npc_type);
        Assert.False(settings.IsForbidPetPatrol(3));
    }

    [Fact]
    public void SettingsComeFromTheDocument()
    {
        // -1 and 0 are no usable limits here, so limit_msg and role_name_length get their defaults
        // 100 and 12.
        Open("""
            CfgClientSettingConfig {
              common { limit_msg_cnt: -1 role_name_length: 0 g: 2.5 look_cfg { up: 5 } }
              special_npc_height: [4]
              find_path { enable_shield_stop: true shield_ai_code: [8] }
            }
            """);
        var settings = new SettingMgr();

        // This method does not load the document: it gives 20 until another setting has been read,
        // then 5 from look_cfg. Moving this line down would break the check.
        Assert.Equal(20, settings.GetLookAtLimitUp());
        Assert.Equal((100, 12, 2.5f), (settings.limit_msg, settings.role_name_length, settings.G));
        Assert.Equal(5, settings.GetLookAtLimitUp());

        // Left out of a section that is there: 0 where that means something.
        Assert.Equal((1, float.MaxValue, 0), (settings.qinggong_move_rate_1, settings.drop_height_limit, settings.GetLookAtLimitDown()));
        Assert.Equal((true, false), (settings.UseSpecailNpcHeight(4), settings.UseSpecailNpcHeight(5)));
        // The code must be in the list and the flag set as well.
        Assert.Equal((true, false), (settings.Shield_Stop(8, true), settings.Shield_Stop(8, false)));

        settings.ClearConfig();
        Assert.Equal(20, settings.GetLookAtLimitUp());
    }

    [Fact]
    public void WithoutItsSectionASettingHasItsDefault()
    {
        Open("CfgClientSettingConfig { physics { } }");
        var settings = new SettingMgr();

        Assert.Equal((1.5f, true, 5.8f), (settings.xp_auto_time, settings.fly_sync_force, settings.G));
        Assert.Equal(70, settings.slide_threshold);
    }

    private static void Open(string settings)
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        var tables = new ConfigTables();
        tables.AddDocumentText("client_setting.txt", settings);
        tables.Write(folder);

        // Drops documents that were already decoded, which would otherwise hide the new one.
        XmlCfgManager.GetInstance().Clear();
        // The file is read into memory, so its folder can be deleted at once.
        XmlDatabase.instance.Add2DatabaseFromStream(new MemoryStream(File.ReadAllBytes(Path.Combine(folder, GameConfigConst.XmlConfigFileName))));
        Directory.Delete(folder, true);
    }
}
