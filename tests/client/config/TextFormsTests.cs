/*
 * Checks the ways in which configuration values are written as text: vectors, colours, parameter
 * lists, XML and JSON. The parsers of CfgUtils are tested first, then the record properties built
 * on them, then whole documents. Two rules return throughout: bad input gives a fallback or null
 * and does not throw, and a setter given bad text leaves the old value.
 */
using System.Numerics;
using Client.Config;
using Engine;
using GameClient;
using PBProto;
using Solen.Common.Config;

namespace Tests;

public class TextFormsTests
{
    /// <summary>
    /// Brackets and spaces are optional, but there must be exactly three numbers and nothing after
    /// them. On failure the out value is zero.
    /// </summary>
    [Theory]
    [InlineData("[1.5,2,3]", true, 1.5, 2, 3)]
    [InlineData(" 1.5, -2 ,3e1 ", true, 1.5, -2, 30)]
    [InlineData("[1,2]", false, 0, 0, 0)]
    [InlineData("1,,3", false, 0, 0, 0)]
    [InlineData(" [1,2,3]x", false, 0, 0, 0)]
    [InlineData("", false, 0, 0, 0)]
    public void Vectors(string text, bool isVector, float x, float y, float z)
    {
        Assert.Equal(isVector, CfgUtils.ParseVector3(text, out Vector3 value));
        Assert.Equal(new Vector3(x, y, z), value);
    }

    /// <summary>
    /// The packed form has red in the highest byte and alpha in the lowest; without alpha it
    /// becomes FF. Numbers in a list keep only their low byte: 300 is 0x12C and gives 2C, -1 gives
    /// FF. A line end after the digits already makes the text invalid.
    /// </summary>
    [Theory]
    [InlineData("FF000080", 0xFF000080)]
    [InlineData("ff0000", 0xFF0000FF)]
    [InlineData("10203040", 0x10203040)]
    [InlineData("[255, 128,0]", 0xFF8000FF)]
    [InlineData("300,0,0,0", 0x2C000000)]
    [InlineData("-1,0,0", 0xFF0000FF)]
    [InlineData("FF00", 0)]
    [InlineData("red", 0)]
    [InlineData("FF0000\n", 0)]
    [InlineData("", 0xFFFFFFFF)]
    public void Colours(string text, uint packed) => Assert.Equal(Color32.FromPacked(packed), CfgUtils.str2Color(text));

    [Fact]
    public void ParameterListsKeepEmptyParts()
    {
        Assert.Equal(["a", "", "b"], CfgUtils.ParseStrParams("[a::b]")!);
        Assert.Null(CfgUtils.ParseStrParams(""));
    }

    [Fact]
    public void ComputedValuesAreKept()
    {
        var effect = new ConfEffect { fx_StickOffestPos = "[1,2,3]", fx_show_param = "a:b" };
        Assert.Equal((new Vector3(1, 2, 3), "b"), (effect.stickOffestPos, effect.dynamicShowParam![1]));

        (effect.fx_StickOffestPos, effect.fx_show_param) = ("[4,5,6]", "c");
        // The values were worked out at the first read and stay, so later changes to the source
        // texts are not seen. Set the texts before reading the results.
        Assert.Equal((new Vector3(1, 2, 3), "b"), (effect.stickOffestPos, effect.dynamicShowParam![1]));
        Assert.Equal(new Color32(150, 150, 110, 1), new CfgSkillExpressSheet().real_hurt_hit_color);
    }

    [Fact]
    public void StoredVectorsAndColoursHaveATextForm()
    {
        // _rot has only two of the three numbers, so its text form is that of a zero vector.
        var camera = new CfgCameraRenderInfo { pos = new Vector3(1, 2.5f, 3), _rot = { 1, 2 } };
        Assert.Equal([1, 2.5f, 3], camera._pos);
        Assert.Equal(("[1,2.5,3]", "[0,0,0]"), (camera._pos_X, camera._rot_X));
        // Two numbers are no vector, so pos keeps its value.
        camera._pos_X = "1,2";
        Assert.Equal(2.5f, camera.pos.Y);

        var avatar = new CfgAvatarInfo { _lightColor_X = "ff0000" };
        Assert.Equal((new Color32(255, 0, 0), "FF0000FF"), (avatar.lightColor, avatar._lightColor_X));
        avatar._lightColor_X = "red";
        Assert.Equal(new Color32(255, 0, 0), avatar.lightColor);
    }

    [Fact]
    public void XmlHoldsValuesAsAttributesOrElements()
    {
        var files = new BinaryFileCfgManager();

        // Comments and unknown elements such as other are passed over, while the empty title still
        // counts as an entry, with null as its content.
        var notice = files.GetXmlConfigByText<ServerNotice>("""
            <?xml version="1.0" encoding="utf-8"?>
            <ServerNotice><!-- two titles --><main_title id="12" name="News">
              <title id="3"><content><item title="a" text="b"/><item title="c"/></content></title><title/>
            </main_title><other><deep/></other></ServerNotice>
            """)!;
        ServerNoticeMainTitle main = notice.m_MainTitle![0];
        Assert.Equal((12, "News", 2), (main.Id, main.m_Name, main.m_Title!.Count));
        Assert.Equal(["a", "c"], main.m_Title[0].m_Content!.m_Item!.Select(item => item.m_Title));
        Assert.Null(main.m_Title[1].m_Content);

        // The byte order mark before the root must not upset the parser, and the escaped ampersand
        // comes back as a plain one.
        var address = files.GetXmlConfigByText<RootURLConfig>("\uFEFF<RootURLConfig><RootURL>http://a/?b&amp;c</RootURL><ForbidUseLocal>true</ForbidUseLocal></RootURLConfig>")!;
        Assert.Equal(("http://a/?b&c", true), (address.RootURL, address.ForbidUseLocal));

        var avatar = files.GetXmlConfigByText<CfgAvatarInfo>("""<CfgAvatarInfo id="4" lightDir="[1,2,3]" lightColor="FF000080"/>""")!;
        Assert.Equal((new Vector3(1, 2, 3), 0xFF000080), (avatar.lightDir, avatar.lightColor.Packed));

        // A wrong root, an element left open and a text in place of a number each give null.
        Assert.Null(files.GetXmlConfigByText<RootURLConfig>("<Wrong/>"));
        Assert.Null(files.GetXmlConfigByText<RootURLConfig>("<RootURLConfig>"));
        Assert.Null(files.GetXmlConfigByText<ResVersion>("<ResVersion><Major>x</Major></ResVersion>"));
    }

    [Fact]
    public void RecordsPassThroughXmlAndJson()
    {
        // The name holds characters that XML or JSON must escape, and the second, empty entry must
        // survive as an entry. Comparing encoded bytes covers all the fields at once.
        var settings = new PbCfgPublishPlatformSetting
        {
            platform_info = { new() { platform_name = "\"A\" & <B>", use_voice_sdk_type = -4 }, new() },
            realtime_report = new() { point = { new() { name = "start", contains = true } } },
        };
        byte[] bytes = settings.Encode();

        Assert.Equal(bytes, RecordXml.Read<PbCfgPublishPlatformSetting>(RecordXml.Write(settings)).Encode());
        Assert.Equal(bytes, RecordJson.Read<PbCfgPublishPlatformSetting>(RecordJson.Write(settings)).Encode());
    }

    [Fact]
    public void JsonKeepsDefaultsAndPassesOverOtherKeys()
    {
        // A number may stand in quotes, so "12" is read as 12. The unknown key is skipped with all
        // that is nested in it, null leaves the default, and zk_user is true because it is
        // missing.
        var channel = RecordJson.Read<PbCfgChannelInfoSetting>("""{"ch_id": "7", "h5charge": "12", "extra": {"a": [1]}, "share_info": {"version": 3}, "currency": null}""");
        Assert.Equal(("7", 12, 3, true, ""), (channel.ch_id, channel.h5charge, channel.share_info!.version, channel.zk_user, channel.currency));
        Assert.Equal([1, 2], RecordJson.ReadList<PbCfgPublishVersionLimit2>("""[{"min_res_version":1},{"min_res_version":2}]""").Select(limit => limit.min_res_version));
    }
}
