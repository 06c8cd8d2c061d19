namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>One note of a story, a reply that can be chosen, or an end.</summary>
public sealed class TAVGNode
{
    /// <summary>The story starts at 1. What is below 0 ends it.</summary>
    public int ID;

    /// <summary>Who writes it; of an end, <see cref="TAVGCommon.SUCCESS_CODE"/> when it is a good one.</summary>
    public int roleID;

    /// <summary>The id of its text, or the name of its picture.</summary>
    public string contents = string.Empty;
    public string contentsType = TAVGCommon.CONTENTS_TEXT;

    /// <summary>How it looks as a reply.</summary>
    public string optionType = TAVGCommon.REPLY_OPTION_TYPE_NORMAL;

    /// <summary>What follows; of two the player chooses.</summary>
    public List<int> nextID = [];
}
