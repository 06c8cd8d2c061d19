using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The full pelican: his suppers fly into his beak, and the fourth one has consequences.</summary>
public sealed class Level_030 : DecodeLevelBase, IActionEvent<AnyReference[]>, IActionEvent
{
    private const string FoodName = "Food";
    private const int Suppers = 4;
    private const float FlyTime = 0.2f;
    private const float PlateY = 172;

    /// <summary>The plate keeps its side; at first it stands far to the left.</summary>
    private float plateX = -403.6f;

    /// <summary>Serves one supper: the plate with all of them, and something whose state says which.</summary>
    public void InvokeAction(VoTrigger? trigger, AnyReference[] value)
    {
        if (value is not [var first, var second, ..] || first.As<SceneObject>() is not { } plate || second.As<VoTrigger>() is not { } wanted) return;
        plateX = plate.Rect.LocalPosition.X;
        var foods = plate.Children.FirstOrDefault(child => child.Name == FoodName)?.Children ?? [];
        if (foods.FirstOrDefault(food => food.Get<VoTrigger>()?.stateValue == wanted.stateValue) is { } served)
        {
            served.SiblingIndex = 0;
            served.Active = true;
        }

        plate.Rect.Scale = Vector2.One;
        plate.Rect.TweenPosition(new Vector2(plateX, PlateY), FlyTime);
        if (plate.Get<VoTrigger>() is { } counter && ++counter.stateValue == Suppers) trigger?.ShowItem();
    }

    /// <summary>Puts a thing where the plate is served.</summary>
    public void InvokeAction(VoTrigger? trigger)
    {
        if (trigger is not null) trigger.Rect.LocalPosition = new Vector2(plateX, PlateY);
    }
}
