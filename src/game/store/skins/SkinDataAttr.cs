namespace BrassKey.Game.Store.Skins;

/// <summary>One thing that an outfit is good for.</summary>
public sealed class SkinDataAttr
{
    public SkinDataAttrType type;
    public int value;

    /// <summary>Only a matter of writing.</summary>
    public bool percent;

    public string FormatValue() =>
        string.Format(CultureInfo.InvariantCulture, Common.STORE_ADD_FORMAT, value) + (percent ? "%" : string.Empty);
}
