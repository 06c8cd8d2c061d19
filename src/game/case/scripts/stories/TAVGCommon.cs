namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>Names and measures that all stories of the pipe post share.</summary>
public static class TAVGCommon
{
    public const string RES_TAVG_TEXT = "Ctrls/TAVGText";
    public const string ADDRES_CONFIG = "{0}/Config.json";
    public const string ADDRES_DISPLAY_ATLAS = "{0}/Atlas";
    public const string ADDRES_LANGUAGE = "Language/{0}.bytes";
    public const string ADDRES_TAVG_HEAD = "TAVG_Textures/head";

    /// <summary>The table of the open story's texts.</summary>
    public const string LANGUAGE_TAVG = "TAVG";
    public const string CHAT_TITLE = "Chat_title";

    public const string CONTENTS_TEXT = "text";
    public const string CONTENTS_IMAGE = "img";

    /// <summary>Shows nothing: what follows is offered at once.</summary>
    public const string CONTENTS_NONE = "null";

    public const string REPLY_OPTION_TYPE_NORMAL = "normal";
    public const string REPLY_OPTION_TYPE_TRUTH = "truth";
    public const string REPLY_OPTION_TYPE_LIE = "lie";

    /// <summary>The role of a good end.</summary>
    public const int SUCCESS_CODE = -999;

    /// <summary>What a note's frame adds to the width and height of its text.</summary>
    public const float DIALOG_FRAME_OFF_X = 104;
    public const float DIALOG_FRAME_OFF_Y = 84;

    /// <summary>What a note leaves free of the screen's width.</summary>
    public const float DIALOG_FRAME_WIDTH_OFF = -400;

    // Above, between and below the replies.
    public const float PANEL_BOTTOM_CONTENT_OFF_TOP = 70;
    public const float REPLY_CONTENT_PADDING = 32;
    public const float PANEL_BOTTOM_CONTENT_OFF_BOTTOM = 42;

    public const float REPLY_HEIGHT = 128;
    public const float REPLY_TEXT_LR_PADDING = 130;
    public const float REPLY_TEXT_TB_PADDING = 15;
}
