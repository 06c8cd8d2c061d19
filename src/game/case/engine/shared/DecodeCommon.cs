namespace BrassKey.Game.Case.Engine.Shared;

/// <summary>Names and numbers that all case scenes share.</summary>
public static class DecodeCommon
{
    public const string ADDRESS_PLAYER = "Detective/Player";
    public const string ADDRESS_TIPASSET = "{0}/TipAsset.asset";
    public const string ADDRESS_LEVEL_CTRLPANEL = "{0}/CtrlPanel";
    public const string ADDRESS_LEVEL_PCKITEMS = "{0}/PckItems/{1}";
    public const string ADDRESS_LEVEL_SUSPECTITEMS = "{0}/SuspectItems/{1}";
    public const string ADDRESS_TIPARROWCTRL = "LvCommon/Effect/TipArrowCtrl";
    public const string ADDRESS_DIALOGMARKCTRL = "LvCommon/Effect/DialogMarkCtrl";
    public const string ADDRESS_DOORMARKCTRL = "LvCommon/Effect/DoorMarkCtrl";
    public const string ADDRESS_FOCUSMARKCTRL = "LvCommon/Effect/FocusMarkCtrl";
    public const string ADDRESS_COMMON_AUDIO = "DecodeCommonAudio";
    public const string FOG_CTRL_PATH = "Ctrl/FogCtrl";

    /// <summary>The table of the open case's own texts.</summary>
    public const string LANGUAGE_DECODE = "DECODE";

    // Who answers a touch depends on the tag of what was touched.
    public const string SCENE_TAG = "Scene";
    public const string CTRL_TAG = "Ctrl";
    public const string PCK_ITEM_TAG = "PckItem";
    public const string DETECTIVE_TAG = "Detective";

    /// <summary>How far up an item has to be drawn to leave the inventory.</summary>
    public const float PCK_ITEM_SELECT_LIMIT_Y = 50;

    /// <summary>Seconds in which the control area is covered or uncovered.</summary>
    public const float CTRL_FADE_DUR = 0.2f;

    private const float PATH_MOVE_SPEED = 300;

    /// <summary>The paper that covers the control area while there is nothing to see.</summary>
    public static readonly Rgba DECODE_BG_COLOR = Rgba.Parse("#FFF7EA");

    /// <summary>How far the detective walks in a second. A good pair of shoes helps.</summary>
    public static float MoveSpeed() => PATH_MOVE_SPEED * SkinStoreManager.I.SkinSaveData.moveSpeed;
}
