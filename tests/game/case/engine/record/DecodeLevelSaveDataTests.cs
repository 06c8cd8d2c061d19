/*
 * Pins down the JSON of a fresh record as one text, so a changed name, order or default fails
 * here, and checks that filled and null collections can be read back.
 */
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Frame.Saves;

namespace BrassKey.Game.Tests.Case.Engine.Record;

public class DecodeLevelSaveDataTests
{
    [Fact]
    public void Has_the_form_of_all_earlier_saves()
    {
        // The line breaks are there for reading and are removed before the comparison.
        const string fresh = """
            {"door_Entrance":-1,"door_Exit":-1,"pass_Exit":-1,"clueStep":0,"pckItemList":[],"clueItemList":[],"suspectItemList":[],
            "tipMarks":[],"tipStepMarksWithIDPair":{},"clipDatas":[],"showGuide":false,"showDrama":false,"curSubIndex":-1,
            "detectiveSkin":0,"freeze":false,"showMap":false,"dialogMark":[],"doorOpenMarkPair":{},"unheardTalk":null}
            """;
        var record = new DecodeLevelSaveData();
        Assert.Equal(fresh.ReplaceLineEndings(""), JsonUtils.ToJson(record));

        record.DoorOpenMarkPair[12] = true;
        Assert.Contains("\"doorOpenMarkPair\":{\"12\":true}", JsonUtils.ToJson(record));
        Assert.True(JsonUtils.ToObject<DecodeLevelSaveData>(JsonUtils.ToJson(record))!.DoorOpenMarkPair[12]);
        // A null in the save reads back as an empty collection, not as null.
        Assert.Empty(JsonUtils.ToObject<DecodeLevelSaveData>("""{"dialogMark":null}""")!.DialogMark);
    }
}
