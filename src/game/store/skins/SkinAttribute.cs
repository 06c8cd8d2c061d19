/*
 * Shows one outfit attribute as an icon and a formatted value; Init overwrites both, so a reused
 * view keeps nothing of its earlier attribute.
 */
namespace BrassKey.Game.Store.Skins;

/// <summary>What an outfit helps with, and how much.</summary>
public sealed class SkinAttribute : MonoBase
{
    [Authored] public Image icon { get; set; } = null!;
    [Authored] public TextBlend valueText { get; set; } = null!;

    public void Init(SkinDataAttr attr)
    {
        icon.Sprite = SkinStoreResources.GetAttributeIconSprite(attr.type);
        icon.SetNativeSize();
        valueText.text = attr.FormatValue();
    }
}
