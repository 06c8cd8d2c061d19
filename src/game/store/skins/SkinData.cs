namespace BrassKey.Game.Store.Skins;

/// <summary>An outfit of the detective.</summary>
[Table(Key)]
public sealed class SkinData
{
    public const string Key = "SkinResources/Config/SkinData.json";

    public int ID;
    public SkinDataCostType costType;
    public int costValue;
    public bool isDefault;

    /// <summary>The one that is lent to the player once.</summary>
    public bool isTrial;

    /// <summary>The text with its name.</summary>
    public string skinName = string.Empty;

    /// <summary>The figure that shows it in the wardrobe.</summary>
    public string storeAssetName = string.Empty;

    /// <summary>The figure that wears it in cases.</summary>
    public string levelAssetName = string.Empty;

    // Pictures for the wardrobe's shelf, the main screen's button, the hotel's desk and the dialogues.
    public string previewImageName = string.Empty;
    public string settingIcon = string.Empty;
    public string cashierName = string.Empty;
    public string levelHeadName = string.Empty;
    public SkinDataAttr[] attributes = [];

    /// <summary>For a label that knows the pictures of a coin and a diamond, in this order.</summary>
    public string FormatPrice() => $"<sprite={(costType == SkinDataCostType.coin ? 0 : 1)}>{new BigNum(costValue)}";
}
