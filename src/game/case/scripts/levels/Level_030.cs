using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>The full pelican: his suppers fly into his beak, and the fourth one has consequences.</summary>
public sealed class Level_030 : CaseScript, IActionEvent<AnyReference[]>, IActionEvent
{
    private const string FoodName = "Food";
    private const int Suppers = 4;
    private const float FlyTime = 0.2f;
    private const float PlateY = 172;

    /// <summary>The plate keeps its side; at first it stands far to the left.</summary>
    private float plateX = -403.6f;

    /// <summary>Serves one supper: the plate with all of them, and something whose state says which.</summary>
    [Call]
    private void Serve([Caller] VoTrigger? giving, SceneObject plate, VoTrigger wanted)
    {
        plateX = plate.Rect.LocalPosition.X;
        var foods = plate.Children.FirstOrDefault(child => child.Name == FoodName)?.Children ?? [];
        if (foods.FirstOrDefault(food => food.Get<VoTrigger>()?.stateValue == wanted.stateValue) is { } served)
        {
            served.SiblingIndex = 0;
            served.Active = true;
        }

        plate.Rect.Scale = Vector2.One;
        plate.Rect.TweenPosition(new Vector2(plateX, PlateY), FlyTime);
        if (plate.Get<VoTrigger>() is { } counter && ++counter.stateValue == Suppers) giving?.ShowItem();
    }

    /// <summary>Puts a thing where the plate is served.</summary>
    [Call]
    private void Place([Caller] VoTrigger trigger)
    {
        trigger.Rect.LocalPosition = new Vector2(plateX, PlateY);
    }
}
