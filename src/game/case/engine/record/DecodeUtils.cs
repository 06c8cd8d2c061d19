namespace BrassKey.Game.Case.Engine.Record;

/// <summary>Keeps the player's progress in each case.</summary>
public static class DecodeUtils
{
    public static void SaveData(DecodeLevelSaveData record, string key) => FileUtils.SaveData(Key(key), record);

    /// <returns>None for a case that was never begun.</returns>
    public static DecodeLevelSaveData? ReadData(string key) => FileUtils.ReadData<DecodeLevelSaveData>(Key(key));

    private static string Key(string caseKey) => string.Format(CultureInfo.InvariantCulture, Common.LevelProcessDataPath, caseKey);
}
