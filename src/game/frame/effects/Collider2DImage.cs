namespace BrassKey.Game.Frame.Effects;

/// <summary>A picture that takes fingers only where its box lies; without a box, everywhere.</summary>
public sealed class Collider2DImage : Image
{
    /// <summary>The object's own box where none is named.</summary>
    [Authored] public ContactBox? currentCollider { get; set; }

    protected override void Start() => currentCollider ??= Object.Get<ContactBox>();

    protected override bool Catches(Vector2 worldPoint) => currentCollider.Gone() || currentCollider.Contains(worldPoint);
}
