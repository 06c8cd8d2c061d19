using BrassKey.Engine.Text;

namespace BrassKey.Game.Frame.Texts;

/// <summary>How a text widget looks, whichever way it shows its text.</summary>
/// <param name="Style">Size, weight, alignment, line breaks.</param>
/// <param name="Color">The letters' colour.</param>
/// <param name="RaycastTarget">Whether the text catches fingers.</param>
/// <param name="ForceTextAnchor">Keeps what stands at the left there in right-to-left languages too.</param>
/// <param name="Icons">What the tags &lt;sprite=0&gt; and so on show.</param>
public sealed record TextLook(TextStyle Style, Rgba Color, bool RaycastTarget, bool ForceTextAnchor, Sprite[]? Icons);
