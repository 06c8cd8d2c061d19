namespace BrassKey.Game.Store.Goods;

/// <summary>What the store can be told.</summary>
public enum StorePanelMessage
{
    /// <summary>True hides the store under another screen, false shows it again.</summary>
    Hide = 1,
}
