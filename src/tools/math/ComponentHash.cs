namespace BrassKey.Tools.Math;

/// <summary>
/// Hashes of single components, taken from their raw bits so that they never change with the runtime. Both zeros are alike.
/// </summary>
internal static class ComponentHash
{
    public static int Of(double component)
    {
        var bits = component == 0 ? 0 : BitConverter.DoubleToInt64Bits(component);
        return (int)bits ^ (int)(bits >> 32);
    }

    public static int Of(float component) => component == 0 ? 0 : BitConverter.SingleToInt32Bits(component);
}
