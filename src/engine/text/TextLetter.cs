using System.Globalization;

namespace BrassKey.Engine.Text;

/// <summary>One character that takes part in the layout.</summary>
/// <param name="CodePoint">The character; an inline picture is U+FFFC.</param>
/// <param name="End">How many UTF-16 units of the written text must be shown before it appears.</param>
/// <param name="Span">Its look.</param>
internal readonly record struct TextLetter(int CodePoint, int End, TextSpan Span)
{
    public UnicodeCategory Category => CharUnicodeInfo.GetUnicodeCategory(CodePoint);

    public bool IsDigit => Category == UnicodeCategory.DecimalDigitNumber;

    /// <summary>A letter, a digit or a picture: spaces and marks go with one of these.</summary>
    public bool Leads => Category is
        UnicodeCategory.UppercaseLetter or UnicodeCategory.LowercaseLetter or UnicodeCategory.TitlecaseLetter
        or UnicodeCategory.ModifierLetter or UnicodeCategory.OtherLetter
        or UnicodeCategory.DecimalDigitNumber or UnicodeCategory.LetterNumber or UnicodeCategory.OtherNumber
        || CodePoint == TextMarkup.IconCharacter;
}
