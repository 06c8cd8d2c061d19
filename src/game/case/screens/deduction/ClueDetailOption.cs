/*
 * Fills a card with the name, description and picture of a clue or a person; `isPerson` picks both
 * the texts and the kind of picture. ClueCards keeps its cards and calls InitDisplay at each
 * showing, so all of it is set anew.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>The card of a clue or a person.</summary>
public sealed class ClueDetailOption : MonoBase
{
    private const float MAX_SIZE = 240;

    private PictureFrame? picture;

    /// <summary>Holds the picture.</summary>
    [Authored] public RectTransform detailRect { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;

    public void InitDisplay(string lvKey, string tag, bool isPerson)
    {
        titleText.text = isPerson ? ClueTexts.SuspectName(tag) : ClueTexts.ClueName(tag);
        detailText.text = isPerson ? ClueTexts.SuspectDetail(tag) : ClueTexts.ClueDetail(tag);
        detailText.SetLayout(horizontal: false);
        // Made at the first showing and then kept, so later pictures go through the same frame.
        picture ??= new PictureFrame(detailRect.Object, MAX_SIZE);
        picture.Show(isPerson ? PictureAddress.CloseUp(lvKey, tag) : PictureAddress.Item(lvKey, tag));
    }
}
