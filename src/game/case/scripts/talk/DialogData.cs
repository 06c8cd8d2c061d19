using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Dialogs;

namespace BrassKey.Game.Case.Scripts.Talk;

/// <summary>What a bubble shows.</summary>
/// <param name="contentWidth">The width of the list that it stands in.</param>
/// <param name="data">Who says what.</param>
/// <param name="head">The speaker's portrait.</param>
/// <param name="ctrlType">Where it is said, which decides whose texts are read.</param>
public sealed record DialogData(float contentWidth, DialogModel data, Sprite? head, TriggerCtrlType ctrlType);
