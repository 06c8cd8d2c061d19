using BrassKey.Game.Case.Engine.Paths;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers;

/// <summary>
/// Makes an object of a scene react: a small interpreter of the clauses its author wrote. The first of its clauses waits
/// for one of its events; when one fires, its results run and the next clause takes over.
/// </summary>
[TemplateKey("trigger")]
public sealed partial class VoTrigger : Component
{
    /// <summary>Its name for saved games, hints and animations: 1 or more, and only once in a scene.</summary>
    [Authored] public int id;

    /// <summary>The object is a close-up, shown by its <see cref="focusKey"/>.</summary>
    [Authored] public bool focus;
    [Authored] public string? focusKey;
    [Authored] public bool door;

    /// <summary>Where the detective appears, as seen from the door.</summary>
    [Authored] public Vector2 doorOffSet;
    [Authored] public bool roadBlock;
    [Authored] public Vector2 rbOffSet;
    [Authored] public Vector2 rbSize;
    [Authored] public bool pathLink;
    [Authored] public string? plKey;
    [Authored] public Vector2 plOffSet;

    /// <summary>A tap sends the detective here.</summary>
    [Authored] public bool sceneTrigger;

    /// <summary>The close-up that opens when he has arrived.</summary>
    [Authored] public VoTrigger? focusTrigger;

    /// <summary>Where he stands then, as seen from the object, and which way he looks.</summary>
    [Authored] public Vector2 stOffSet;
    [Authored] public SceneTargetDir stDir;
    [Authored] public bool focusMark;
    [Authored] public SceneTargetDir focusMarkDir;
    [Authored] public Vector2 focusMarkOffSet;
    [Authored] public bool tipsHandle;
    [Authored] public Vector2 tipOffSet;
    [Authored] public string? tipKey;
    [Authored] public SceneTargetDir tipDir;
    [Authored] public bool monologAnchor;
    [Authored] public Vector2 monologOffSet;
    [Authored] public Vector2 monologSize;
    [Authored] public bool dialogMark;
    [Authored] public Vector2 dialogMarkOffSet;
    [Authored] public bool dialogMarkFilpX;
    [Authored] public bool doorMark;
    [Authored] public Vector2 doorMarkOffSet;
    [Authored] public bool doorMarkFilpX;

    /// <summary>A tap on this object of the scene area reaches the object itself and doesn't move the detective.</summary>
    [Authored] public bool sceneMask;

    /// <summary>The clause that waits now; once beyond the last one, the trigger has done its part.</summary>
    [Authored] public int curentLogicID;

    /// <summary>A number for the author's own use.</summary>
    [Authored] public int stateValue;
    [Authored] public bool clueItem;
    [Authored] public bool packItem;
    [Authored] public string? itemTag;

    /// <summary>The item was collected and doesn't appear again.</summary>
    [Authored] public bool found;

    /// <summary>The item returns to its place and can be collected again.</summary>
    [Authored] public bool reuseItem;

    /// <summary>The first clause follows the last one.</summary>
    [Authored] public bool loopLogic;
    [Authored] public List<Clause> clauses = [];

    /// <summary>Where a reusable item came from, noted down before it flies away.</summary>
    public Vector3 packItemOriPos;
    public SceneObject? packItemOriParent;
    public bool packItemRaycastTarget;

    /// <summary>How an item stood in the scene, for a game that is saved while it flies.</summary>
    public DecodeClipData? packItemHome;

    /// <summary>The way to everything outside the triggers; without it only results among triggers happen.</summary>
    public IVoTriggerAdapter? window { get; private set; }
}
