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
    [Authored] public int id { get; set; }

    /// <summary>The object is a close-up, shown by its <see cref="focusKey"/>.</summary>
    [Authored] public bool focus { get; set; }
    [Authored] public string? focusKey { get; set; }
    [Authored] public bool door { get; set; }

    /// <summary>Where the detective appears, as seen from the door.</summary>
    [Authored] public Vector2 doorOffSet { get; set; }
    [Authored] public bool roadBlock { get; set; }
    [Authored] public Vector2 rbOffSet { get; set; }
    [Authored] public Vector2 rbSize { get; set; }
    [Authored] public bool pathLink { get; set; }
    [Authored] public string? plKey { get; set; }
    [Authored] public Vector2 plOffSet { get; set; }

    /// <summary>A tap sends the detective here.</summary>
    [Authored] public bool sceneTrigger { get; set; }

    /// <summary>The close-up that opens when the detective has arrived.</summary>
    [Authored] public VoTrigger? focusTrigger { get; set; }

    /// <summary>Where she stands then, as seen from the object, and which way she looks.</summary>
    [Authored] public Vector2 stOffSet { get; set; }
    [Authored] public SceneTargetDir stDir { get; set; }
    [Authored] public bool focusMark { get; set; }
    [Authored] public SceneTargetDir focusMarkDir { get; set; }
    [Authored] public Vector2 focusMarkOffSet { get; set; }
    [Authored] public bool tipsHandle { get; set; }
    [Authored] public Vector2 tipOffSet { get; set; }
    [Authored] public string? tipKey { get; set; }
    [Authored] public SceneTargetDir tipDir { get; set; }
    [Authored] public bool monologAnchor { get; set; }
    [Authored] public Vector2 monologOffSet { get; set; }
    [Authored] public Vector2 monologSize { get; set; }

    /// <summary>What hangs here are the detective's own thoughts: their bubble points to wherever she stands.</summary>
    [Authored] public bool thoughts { get; set; }
    [Authored] public bool dialogMark { get; set; }
    [Authored] public Vector2 dialogMarkOffSet { get; set; }
    [Authored] public bool dialogMarkFilpX { get; set; }
    [Authored] public bool doorMark { get; set; }
    [Authored] public Vector2 doorMarkOffSet { get; set; }
    [Authored] public bool doorMarkFilpX { get; set; }

    /// <summary>A tap on this object of the scene area reaches the object itself and doesn't move the detective.</summary>
    [Authored] public bool sceneMask { get; set; }

    /// <summary>The clause that waits now; once beyond the last one, the trigger has done its part.</summary>
    [Authored] public int curentLogicID { get; set; }

    /// <summary>A number for the author's own use.</summary>
    [Authored] public int stateValue { get; set; }
    [Authored] public bool clueItem { get; set; }
    [Authored] public bool packItem { get; set; }
    [Authored] public string? itemTag { get; set; }

    /// <summary>The item was collected and doesn't appear again.</summary>
    [Authored] public bool found { get; set; }

    /// <summary>The item returns to its place and can be collected again.</summary>
    [Authored] public bool reuseItem { get; set; }

    /// <summary>The first clause follows the last one.</summary>
    [Authored] public bool loopLogic { get; set; }
    [Authored] public List<Clause> clauses { get; set; } = [];

    /// <summary>Where a reusable item came from, noted down before it flies away.</summary>
    public Vector3 packItemOriPos;
    public SceneObject? packItemOriParent;
    public bool packItemRaycastTarget;

    /// <summary>How an item stood in the scene, for a game that is saved while it flies.</summary>
    public DecodeClipData? packItemHome;

    /// <summary>The way to everything outside the triggers; without it only results among triggers happen.</summary>
    public IVoTriggerAdapter? window { get; private set; }
}
