namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>How long guests do something: between two numbers of seconds.</summary>
[HotelTable("VisitorAnimationData.json")]
public sealed class VisitorAnimationData
{
    public VisitorAnimationState type;
    public float[] duration = [];
}
