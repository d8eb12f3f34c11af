// Clears the drawing board.
shader zk/UI/BrushClear
colors screen
property _Color color 0 0 0 0
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    Result = _Color;
}
#endif
