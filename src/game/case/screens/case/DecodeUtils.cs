using BrassKey.Game.Case.Engine.Record;

namespace BrassKey.Game.Case.Screens.Case;

/// <summary>Keeps the player's progress in each case.</summary>
public static class DecodeUtils
{
    public static void SaveData(DecodeLevelSaveData record, string key) =>
        FileUtils.SaveData(string.Format(CultureInfo.InvariantCulture, Common.LevelProcessDataPath, key), record);
}
